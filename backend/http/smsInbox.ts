import type { IncomingMessage, ServerResponse } from 'node:http';
import { escapeMarkup } from '../escapeMarkup.ts';
import type { SmsCodes } from '../login/smsCodes.ts';
import { layout } from './pages.ts';

const empty = '<p class="quiet">还没有短信。在应用里点“发送验证码”，短信会出现在这里。</p>';

/** The phones of everybody who tries this backend out. Codes open accounts, so only its own machine gets to see them. */
export function serveSmsInbox(
  { inbox }: SmsCodes,
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
): boolean {
  const isOwnMachine = /^(::ffff:)?127\.|^::1$/.test(request.socket.remoteAddress ?? '');
  if (url.pathname !== '/sms' || !isOwnMachine) return false;
  const messages = inbox.map(
    ({ time, mobile, text }) =>
      `<h3>${escapeMarkup(mobile)}</h3><p>${escapeMarkup(text)}<br /><span class="quiet">${time.slice(0, 19).replace('T', ' ')}</span></p>`,
  );
  response
    .writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store', Refresh: '3' })
    .end(layout('短信', `<h1>短信</h1>${messages.join('<hr />') || empty}`));
  return true;
}
