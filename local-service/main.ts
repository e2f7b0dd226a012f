import { parseArgs } from 'node:util';
import { startLocalService } from './server';

/**
 * The hospital's service for development and demonstration, with a made-up hospital in memory:
 *
 *   npx tsx local-service/main.ts --port 4000 [--host 127.0.0.1] [--web dist/web] [--patients 2000]
 */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4000' },
    host: { type: 'string' },
    web: { type: 'string' },
    patients: { type: 'string' },
  },
});

const { port, host, web, patients } = values;

startLocalService({ port: Number(port), host, web, patients: patients ? Number(patients) : undefined }).then(
  ({ url }) => console.log(`Local hospital service: ${url}`),
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE' ? `Port ${port} is in use. Choose another with --port.` : error.message,
    );
    process.exitCode = 1;
  },
);
