/*
 * Takes in two kinds of report and answers each in the form its sender expects: an image for usage
 * events, JSON for payments. Other requests are left to the caller by returning false.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Backend } from '../backend.ts';
import { acceptPayment } from '../payments/paymentApps.ts';
import { sendJson } from './json.ts';

const pixel = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');

/** What others report to the backend: apps how they are used, payment apps that somebody paid. */
export async function serveReports(
  backend: Backend,
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
): Promise<boolean> {
  if (url.pathname === '/quarvex.gif') {
    // The whole event travels in the query; of a parameter given twice, the last value stays.
    backend.events.add(Object.fromEntries(url.searchParams));
    response
      .writeHead(200, { 'Content-Type': 'image/gif', 'Content-Length': pixel.length, 'Cache-Control': 'no-store' })
      .end(pixel);
    return true;
  }
  if (url.pathname === '/payment/notify' && request.method === 'POST') {
    // A missing or non-numeric order becomes 0 and a missing sign an empty string, so
    // `acceptPayment` is the one place that decides.
    const [id, sign] = [Number(url.searchParams.get('order')) || 0, url.searchParams.get('sign') ?? ''];
    const isPaid = acceptPayment(backend.records, id, sign);
    await sendJson(request, response, isPaid ? 200 : 403, { status: isPaid ? 'success' : 'error' });
    return true;
  }
  return false;
}
