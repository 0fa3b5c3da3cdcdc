/*
 * Passes TCP connections to the native module where the build has one; otherwise it returns an
 * inert connection whose failure arrives through the same events.
 */
import { requireOptionalNativeModule } from 'expo';

interface TcpEvents {
  onConnect(): void;
  onData(bytes: Uint8Array): void;
  onError(reason: unknown): void;
  onClose(): void;
}

export interface TcpConnection {
  write(data: Uint8Array | string, encoding?: string): void;
  destroy(): void;
}

interface TcpModule {
  connect(options: object, events: TcpEvents): TcpConnection;
}

const native = requireOptionalNativeModule<TcpModule>('RovalyTcp');

/** Opens a connection; a build without the service answers one that has failed. */
export function connectTcp(options: object, events: TcpEvents): TcpConnection {
  if (native) return native.connect(options, events);
  // The timer lets the caller hold the returned connection before onError runs.
  setTimeout(() => events.onError(new Error('TCP is not part of this build')));
  return { write: () => {}, destroy: () => {} };
}
