import { enableCompileCache } from 'node:module';
import { resolve } from 'node:path';
import { settings } from './settings.ts';

// Most of a start is spent on stripping the types of files and compiling them, so the rest is loaded through the cache.
enableCompileCache(resolve(import.meta.dirname, '../node_modules/.cache/backend'));
const { startServer } = await import('./server.ts');

try {
  const server = await startServer();
  console.log(`The app is at ${server.url}, its SMS messages at ${server.url}/sms`);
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
