import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { readAreas } from './engine/areas';
import type { Order } from './engine/control';
import { createService, type Service } from './engine/service';
import type { Row } from './engine/values';
import { sendWebFile } from './engine/webFiles';

export interface LocalServiceOptions {
  /** 0 takes any free port. */
  port?: number;
  /** This machine only, unless told otherwise. */
  host?: string;
  /** Folder of the application's built web files. */
  web?: string;
  /** Size of the ward, for measurements. */
  patients?: number;
  now?: () => Date;
  /** Hears of missing paths and failing areas; the console by default. */
  note?: (text: string) => void;
}

const LARGEST_BODY = 50_000_000;

async function bodyOf(request: IncomingMessage): Promise<unknown> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += (part as Buffer).length;
    if (size > LARGEST_BODY) throw new Error('The body is too large');
    parts.push(part as Buffer);
  }
  const text = Buffer.concat(parts).toString('utf8');
  return text === '' ? undefined : JSON.parse(text);
}

function sendJson(response: ServerResponse, status: number, body: unknown) {
  response.writeHead(status, {
    'Content-Type': 'application/json; charset=utf-8',
    'Cache-Control': 'no-store',
  });
  response.end(JSON.stringify(body) ?? '');
}

/** A foreign page in this machine's browser has this machine's address, too: its `Origin` or `Host` gives it away. */
const isThisMachine = ({ socket, headers: { host = '', origin } }: IncomingMessage) =>
  /^(::1|(::ffff:)?127\..*)$/.test(socket.remoteAddress ?? '') &&
  /^(localhost|127(\.\d+){3}|0\.0\.0\.0|\[::1?\])(:\d+)?$/.test(host) &&
  (origin === undefined || origin === `http://${host}`);

/**
 * For tests, from this machine only:
 *
 *   POST /control/next     {path, kind, …}: what happens to the next request of a path, see `engine/control.ts`
 *   POST /control/change   {collection, find, set}: other data, such as an organisation parameter
 *   POST /control/expire   ends all sessions
 *   POST /control/reset    the starting data again
 *   GET  /control/requests what was received, with bodies and answered status
 *   GET  /control/notes    missing paths, code lists and failing areas
 */
async function answerControl(
  service: Service,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
) {
  if (!isThisMachine(request)) return sendJson(response, 403, { error: 'Only from this machine' });
  const action = `${request.method} ${path}`;
  if (action === 'POST next') service.control.next((await bodyOf(request)) as Order);
  else if (action === 'POST reset') service.reset();
  else if (action === 'POST change') {
    const { collection, find, set } = (await bodyOf(request)) as { collection: string; find: Row; set: Row };
    service.change(collection, find, set);
  } else if (action === 'POST expire') service.expireSessions();
  else if (action === 'GET requests') return sendJson(response, 200, service.control.received);
  else if (action === 'GET notes') return sendJson(response, 200, service.notes);
  else return sendJson(response, 404, { error: `No control ${action}` });
  return sendJson(response, 200, { success: true });
}

export async function startLocalService(options: LocalServiceOptions = {}) {
  const {
    port = 0,
    host = '127.0.0.1',
    web,
    note = (text) => console.warn(`[local service] ${text}`),
  } = options;
  const service = createService({ ...options, note, areas: readAreas(note) });

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    const baseUrl = `http://${request.headers.host ?? 'localhost'}`;
    const { pathname, searchParams } = new URL((request.url ?? '/').replace(/^\/+/, '/'), baseUrl);
    if (pathname.startsWith('/control/')) return answerControl(service, pathname.slice(9), request, response);
    if (!pathname.startsWith('/api/')) {
      if (web && request.method === 'GET') return sendWebFile(web, pathname, response);
      return sendJson(response, 404, { error: 'This address holds the service under /api/ only' });
    }
    // The application may be served from another address while it is developed.
    response.setHeader('Access-Control-Allow-Origin', '*');
    if (request.method === 'OPTIONS') {
      const headers = request.headers['access-control-request-headers'] ?? '*';
      response.writeHead(204, {
        'Access-Control-Allow-Headers': headers,
        'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
        'Access-Control-Max-Age': '7200',
      });
      return response.end();
    }
    const reply = await service.handle({
      method: request.method ?? 'GET',
      path: pathname.slice(5),
      query: Object.fromEntries(searchParams),
      headers: request.headers,
      body: await bodyOf(request),
      baseUrl,
    });
    if (reply === 'silence') return undefined;
    if (reply === 'disconnect') return request.socket.destroy();
    if (!reply.page) return sendJson(response, reply.status, reply.body);
    response.writeHead(reply.status, { 'Content-Type': 'text/html; charset=utf-8' });
    return response.end(reply.body);
  };

  // An idle connection that closes just as it is used again would look like a lost answer.
  const server = createServer({ keepAliveTimeout: 0 }, (request, response) => {
    answer(request, response).catch((error) => {
      if (!response.headersSent)
        sendJson(response, 400, { errorCode: 'CORE-00400', errorMessage: String(error) });
    });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  const { port: taken } = server.address() as AddressInfo;
  return {
    url: `http://${host.includes(':') ? `[${host}]` : host}:${taken}`,
    service,
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
