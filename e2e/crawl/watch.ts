import type { Page, Response } from 'playwright-core';
import type { PageFinding } from './crawler.ts';

/** What the code's own mistake looks like in the log, where caught errors end. */
const thrown = /\b(TypeError|ReferenceError|RangeError|SyntaxError)\b(?!: Failed to fetch)/;
const logged = /\bmistake\b/i;

/** The backend's words for a call that no page should ever make, as against a refusal that is meant for the user. */
const unserved = /没有(方法|接口|数据表|字段|可筛选的字段)|不能按 .* 排序|没有权限按|筛选条件|服务器出错了/;

async function whyUnserved(response: Response): Promise<string | undefined> {
  const reply = await response.json().catch(() => null);
  const message = [reply?.message, reply?.result?.message].find((text) => unserved.test(text ?? ''));
  const { pathname, searchParams } = new URL(response.url());
  return message && `${searchParams.get('action') ?? pathname}: ${message}`;
}

/** Reports what goes wrong out of sight. Answers a function that waits until all so far has been reported. */
export function watch(page: Page, isBackendSound: boolean, report: (finding: PageFinding) => Promise<void>) {
  const pending: Promise<unknown>[] = [];
  const tell = (kind: PageFinding['kind'], detail: string) => pending.push(report({ kind, detail }));
  page.on('pageerror', (error) => tell('uncaught error', error.stack ?? String(error)));
  page.on('console', (message) => {
    const text = message.text();
    if (text.startsWith('表达式执行错误')) tell('failed part', text);
    else if (thrown.test(text)) tell('uncaught error', text);
    else if (logged.test(text)) tell('mistake', text);
  });
  page.on('response', (response) => {
    if (!isBackendSound || !response.url().includes('/zapi/')) return;
    pending.push(
      whyUnserved(response).then((detail) => (detail ? report({ kind: 'unserved call', detail }) : undefined)),
    );
  });
  page.on('popup', (popup) => void popup.close().catch(() => {}));
  return () => Promise.all(pending.splice(0));
}
