import { EVENT_TO_WEBVIEW, globalEvents } from '../net/globals';
import { connectTcp, type TcpConnection } from '../platform/tcp';

type TcpState = 'init' | 'pending' | 'connect' | 'error' | 'close';

let connection: TcpConnection | null = null;
let state: TcpState = 'init';

function tell(type: string, data?: unknown) {
  console.log(type);
  globalEvents.emit(EVENT_TO_WEBVIEW, { type, data });
}

async function tcpDestroy() {
  connection?.destroy();
  connection = null;
  state = 'init';
  return true;
}

/** The app's one TCP connection; its events go to every web page that listens. */
export const tcpOperations = {
  tcpGetState: async () => ({ client: Boolean(connection), state }),
  tcpDestroy,

  async tcpCreateConnection(options: object) {
    await tcpDestroy();
    state = 'pending';
    const opened = connectTcp(options, {
      onConnect: () => change('connect'),
      onData: (bytes) => opened === connection && tell('tcp:data', bytes),
      onError: (reason) => change('error', String(reason)),
      onClose: () => change('close'),
    });
    connection = opened;
    // What an earlier connection still reports is none of this one's business.
    function change(next: TcpState, data?: string) {
      if (opened !== connection) return;
      state = next;
      tell(`tcp:${next}`, data);
    }
    return true;
  },

  /** Numbers go out as 16-bit units, the lower byte first. */
  async tcpWrite({ data, encoding }: { data: string | number[]; encoding?: string }) {
    if (!Array.isArray(data)) {
      connection?.write(data, encoding);
      return;
    }
    connection?.write(Uint8Array.from(data.flatMap((unit) => [unit & 0xff, (unit >> 8) & 0xff])));
  },
};
