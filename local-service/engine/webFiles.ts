import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Built files carry a hash of their content in the name, so a browser may keep them for good. */
const HASHED = /[-.][0-9a-f]{16,}\./;

/** Sends a built file, or the application's page for any other address. */
export async function sendWebFile(folder: string, path: string, response: ServerResponse) {
  const wanted = normalize(join('/', decodeURIComponent(path)));
  const type = TYPES[extname(wanted)];
  try {
    const file = await readFile(join(folder, wanted));
    response.setHeader('Content-Type', type ?? 'application/octet-stream');
    response.setHeader(
      'Cache-Control',
      HASHED.test(wanted) ? 'public, max-age=31536000, immutable' : 'no-cache',
    );
    response.end(file);
  } catch {
    if (type && type !== TYPES['.html']) {
      response.writeHead(404).end();
      return;
    }
    const page = await readFile(join(folder, 'index.html')).catch(() => undefined);
    response.writeHead(page ? 200 : 404, { 'Content-Type': TYPES['.html'], 'Cache-Control': 'no-cache' });
    response.end(page ?? `No index.html in ${folder}`);
  }
}
