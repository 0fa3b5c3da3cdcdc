import { page } from './globals';

interface AppMessage {
  action: string;
  uuid?: string;
  response: unknown;
}

const waiting = new Map<string, (response: unknown) => void>();
let onPush: (message: AppMessage) => void = () => {};
let lastRequest = 0;

/** In a browser the page hands the app one end of a channel, which no later page in the same frame inherits. */
function openChannel(): (text: string) => void {
  const native = page.ReactNativeWebView;
  if (native) return (text) => native.postMessage(text);
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = ({ data }) => page.DarurBridge.pushMessage(data);
  window.parent.postMessage(page.DARUR_RUNTIME_DATA.bridgeKey, '*', [port2]);
  return (text) => port1.postMessage(text);
}

/** Joins the page to the app; `listener` gets what the app tells of its own accord. */
export function connect(listener: (message: AppMessage) => void) {
  onPush = listener;
  page.DarurBridge = {
    pushMessage(text) {
      const message: AppMessage = JSON.parse(text);
      const answer = message.uuid ? waiting.get(message.uuid) : undefined;
      if (message.uuid) waiting.delete(message.uuid);
      if (answer) answer(message.response);
      else onPush(message);
    },
  };
  const post = openChannel();
  const key = page.DARUR_RUNTIME_DATA.bridgeKey;

  /** Calls one of the app's capabilities; what it can't do comes back as {status: "error", message}. */
  return <Answer>(name: string, option: object): Promise<Answer> =>
    new Promise((resolve) => {
      lastRequest += 1;
      const uuid = `request-${lastRequest}`;
      waiting.set(uuid, resolve as (response: unknown) => void);
      post(`json:${JSON.stringify({ action: 'bridge:call', params: { name, option }, uuid, key })}`);
    });
}

export type CallApp = ReturnType<typeof connect>;
