import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Backend } from '../backend.ts';
import { escapeMarkup } from '../escapeMarkup.ts';
import { layout } from './pages.ts';

const empty = '<p class="quiet">还没有短信。在应用里点“发送验证码”，短信会出现在这里。</p>';

const isLoopback = (address = '') => /^(::ffff:)?127\.|^::1$|^localhost$/.test(address);

/** What a proxy adds to a request that it passes on: its socket looks like one of this machine. */
const forwarding = ['forwarded', 'via', 'x-forwarded-for', 'x-forwarded-host', 'x-forwarded-proto', 'x-real-ip'];

/** Codes open accounts, so they are shown only where nobody but this machine can reach the backend. */
export const showsSms = ({ settings }: Pick<Backend, 'settings'>) => isLoopback(settings.host);

/** The phones of everybody who tries this backend out. */
export function serveSmsInbox(backend: Backend, request: IncomingMessage, response: ServerResponse, url: URL): boolean {
  const isOwnMachine = showsSms(backend) && isLoopback(request.socket.remoteAddress);
  if (url.pathname !== '/sms' || !isOwnMachine || forwarding.some((name) => name in request.headers)) return false;
  const messages = backend.smsCodes.inbox.map(
    ({ time, mobile, text }) =>
      `<h3>${escapeMarkup(mobile)}</h3><p>${escapeMarkup(text)}<br /><span class="quiet">${time.slice(0, 19).replace('T', ' ')}</span></p>`,
  );
  response
    .writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store', Refresh: '3' })
    .end(layout('短信', `<h1>短信</h1>${messages.join('<hr />') || empty}`));
  return true;
}
