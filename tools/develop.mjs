/*
 * Runs the backend and Expo's development server on neighbouring ports, and stops both when either
 * exits or a signal arrives.
 */
import { install, needPort, run } from './setUp.mjs';

/**
 * An unset or empty PORT gives 8080 and 8081; text that is no number becomes NaN, which `needPort`
 * turns down.
 */
const port = Number(process.env.PORT || 8080);
const devPort = port + 1;

await needPort(port);
await needPort(devPort);
await install();
const siteUrl = `http://localhost:${port}`;
const processes = [
  run('node', ['--watch', '--watch-preserve-output', 'backend/main.ts']),
  run('expo', ['start', '--web', '--port', String(devPort)], {
    env: {
      ...process.env,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_PUBLIC_SITE_URL: siteUrl,
      EXPO_PUBLIC_WIDGET_GALLERY: '1',
      BROWSER: 'none',
    },
  }),
];
console.log(`The app that reloads on change will be at http://localhost:${devPort}, its backend at ${siteUrl}`);
const stop = () => processes.forEach((child) => child.kill());
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop);
for (const child of processes) child.on('exit', stop);
