import { enableCompileCache } from 'node:module';
import { resolve } from 'node:path';
import { settings } from './settings.ts';

// Most of a start is spent on stripping the types of files and compiling them, so the rest is loaded through the cache.
enableCompileCache(resolve(import.meta.dirname, '../node_modules/.cache/backend'));
const { startServer } = await import('./server.ts');
const { showsSms } = await import('./http/smsInbox.ts');

try {
  const server = await startServer();
  const inbox = showsSms(server.backend) ? `at ${server.url}/sms` : 'in this log';
  console.log(`The app is at ${server.url}, its SMS messages ${inbox}`);
  const stop = async () => {
    await server.close();
    process.exit(0);
  };
  process.once('SIGINT', stop);
  process.once('SIGTERM', stop);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(
    `Port ${settings.port} is in use: stop the program that uses it, or choose another one, as in PORT=8090 npm start`,
  );
  process.exit(1);
}
