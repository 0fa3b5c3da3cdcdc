import type { Server } from 'node:http';
import { WebSocketServer, type WebSocket } from 'ws';
import { callEndpoint, createContext, type Credentials } from '../api/call.ts';
import type { Backend } from '../backend.ts';
import { bodyLimit } from './api.ts';

const heartbeat = '0';
/** The app says "0" every ten seconds; one that has been silent for this long is gone. */
const silenceLimit = 35_000;

/** The cloud-code socket: apps send actions over it, and what these answer is pushed back. */
export function openSocket(server: Server, backend: Backend): () => void {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: bodyLimit });

  async function runAction(socket: WebSocket, text: string, credentials: Credentials): Promise<void> {
    const { action, kwargs } = JSON.parse(text) as { action?: unknown; kwargs?: unknown };
    // Who is calling is found out anew each time: the person may have logged out since the socket opened.
    const reply = await callEndpoint('post/ccode/run_ccode', { action, kwargs }, createContext(backend, credentials));
    socket.send(`push:${JSON.stringify({ action, ...(reply as object) })}`);
  }

  function serve(socket: WebSocket, credentials: Credentials): void {
    let silence = setTimeout(() => socket.terminate(), silenceLimit);
    socket.on('close', () => clearTimeout(silence));
    socket.on('error', (error) => console.warn(`Cloud-code socket: ${error.message}`));
    socket.on('message', (data) => {
      clearTimeout(silence);
      silence = setTimeout(() => socket.terminate(), silenceLimit);
      const frame = data.toString();
      if (frame === heartbeat) socket.send(heartbeat);
      if (!frame.startsWith('send:')) return;
      runAction(socket, frame.slice('send:'.length), credentials).catch((error: Error) =>
        console.warn(`Cloud-code socket: dropped a frame: ${error.message}`),
      );
    });
  }

  server.on('upgrade', (request, connection, head) => {
    // Node leaves an upgrade's connection to us: without a listener, a client that hangs up ends the whole backend.
    connection.on('error', () => connection.destroy());
    const url = URL.parse(request.url ?? '', 'http://localhost');
    const isSocket = url?.pathname === '/ws/ccode/' || url?.pathname === '/ws/ccode';
    const credentials = isSocket ? backend.sessions.take(url.searchParams.get('connection_uuid') ?? '') : undefined;
    if (!credentials) {
      connection.end(`HTTP/1.1 ${isSocket ? '401 Unauthorized' : '404 Not Found'}\r\nConnection: close\r\n\r\n`);
      return;
    }
    sockets.handleUpgrade(request, connection, head, (socket) => serve(socket, credentials));
  });

  return () => {
    for (const socket of sockets.clients) socket.terminate();
  };
}
