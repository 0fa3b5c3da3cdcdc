import type { Answer } from '../sample/person.ts';
import { settings } from '../settings.ts';
import { startServer } from '../server.ts';
import { encipherBody } from '../wire/cipher.ts';

type Server = Awaited<ReturnType<typeof startServer>>;

/** Talks to a backend as the app does: registered, with the app's headers and enciphered bodies. */
export class TestApp {
  installation: { installation_id: string; siteuser_token?: string } = { installation_id: '' };
  readonly server: Server;

  constructor(server: Server) {
    this.server = server;
  }

  static async open(server: Server): Promise<TestApp> {
    const app = new TestApp(server);
    app.installation = (await app.post('darur/register', { system_info: {} })).installation;
    return app;
  }

  get headers(): Record<string, string> {
    const { installation_id, siteuser_token = '' } = this.installation;
    return { 'X-App-Install-Id': installation_id, 'X-App-Token': siteuser_token };
  }

  send(path: string, body: unknown, headers: Record<string, string> = {}): Promise<Response> {
    const timestamp = String(Date.now());
    return fetch(`${this.server.url}/zapi/${path}`, {
      method: 'POST',
      headers: { ...this.headers, 'Content-Type': 'text/plain', 'X-Request-Timestamp': timestamp, ...headers },
      body: encipherBody(body, settings.bodyKey, timestamp),
    });
  }

  async post(path: string, body: unknown = {}): Promise<Answer> {
    return (await this.send(path, body)).json();
  }

  async get(path: string): Promise<Answer> {
    return (await fetch(`${this.server.url}/zapi/${path}`, { headers: this.headers })).json();
  }

  /** What the method answered; throws where the page's own call would fail. */
  async run(action: string, kwargs: unknown = {}): Promise<Answer> {
    const reply = await this.post('ccode/run_ccode', { action, kwargs });
    if (reply.status !== 'success') throw new Error(reply.message);
    return reply.result;
  }

  async logIn(siteuserId: number): Promise<void> {
    const reply = await this.post('darur/login_by_token', {
      siteuser_token: this.server.backend.accounts.issueToken(siteuserId),
    });
    this.installation = reply.installation;
  }
}
