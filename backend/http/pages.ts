/*
 * Answers a handful of fixed paths with small HTML pages and redirects shared links to the path
 * within the app. `servePages` looks the path up in a table of functions, each of which fills
 * `layout`; the map page takes its content from the query. The boolean it returns tells the caller
 * whether the response has been ended.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ServerResponse } from 'node:http';
import { escapeMarkup } from '../escapeMarkup.ts';
import { findDistrict } from '../geo/position.ts';
import type { Settings } from '../settings.ts';

/**
 * Both arguments go into the markup as they are, so text from a query or from the settings must
 * pass through `escapeMarkup` first.
 */
export const layout = (title: string, body: string) => `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>
      body { max-width: 680px; margin: 0 auto; padding: 24px 20px 48px; color: #2b2b2b; background: #fff; font: 16px/1.75 system-ui, sans-serif; }
      h1, h2 { font-size: 22px; } h3 { margin-top: 28px; font-size: 17px; } hr { border: 0; border-top: 1px solid #eee; }
      .map { position: relative; height: 46vh; margin: 0 0 20px; border-radius: 16px; background: repeating-linear-gradient(28deg, transparent 0 64px, #fff 64px 70px), repeating-linear-gradient(118deg, transparent 0 96px, #fff 96px 104px), #e2e8ed; }
      .pin { position: absolute; left: 50%; top: 50%; width: 26px; height: 26px; margin: -36px 0 0 -13px; border-radius: 50% 50% 50% 0; background: #e5482d; transform: rotate(-45deg); box-shadow: inset 0 0 0 8px #e5482d, inset 0 0 0 13px #fff; }
      .quiet { color: #777; }
    </style>
  </head>
  <body>${body}</body>
</html>`;

export const serviceTerms = `<h2>服务协议</h2>
<p>欢迎使用 Rovaly。使用本应用，即表示您同意以下约定。</p>
<h3>一、服务内容</h3>
<p>我们提供二手车与新车的信息展示、预约看车、估价、交易撮合及相关服务。车辆信息由车主或门店提供，经检测后发布，以实车和合同为准。</p>
<h3>二、账号</h3>
<p>请使用本人的手机号码注册，并妥善保管验证码与密码。发现账号被他人使用时，请立即与我们联系。</p>
<h3>三、交易</h3>
<p>定金、车款与服务费以订单页面显示的金额为准。订单的取消与退款按订单页面的说明办理。</p>
<h3>四、您的责任</h3>
<p>请提供真实的车辆与联系信息，不发布违法或侵害他人权益的内容。</p>
<h3>五、联系我们</h3>
<p>对本协议有疑问，可以通过“我的 - 联系客服”与我们联系。</p>`;

/** The policy's one home is the app, which shows it before anything is sent to a server. */
export function readPrivacyPolicy(): string {
  const source = readFileSync(join(import.meta.dirname, '../../src/config/privacyPolicy.ts'), 'utf8');
  // Cuts out what stands between the first and the last backtick without running the module. The
  // policy must therefore stay the one template literal in that file, with no backtick in a
  // comment, and any `${...}` or escape in it would be shown literally.
  return source.slice(source.indexOf('`') + 1, source.lastIndexOf('`'));
}

/**
 * The map is a drawn pattern with the pin fixed at its middle; the place itself is told by the
 * line of text below it.
 */
function mapPage({ searchParams }: URL): string {
  // "30.26,120.13" gives both numbers. Without `q` the split leaves one empty string, so the
  // longitude is undefined and the check below shows the page without a place.
  const [latitude, longitude] = (searchParams.get('q') ?? '').split(',').map(Number);
  const name = escapeMarkup(searchParams.get('name') || '查看位置');
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude))
    return layout(name, `<h1>${name}</h1><p class="quiet">没有可以显示的位置</p>`);
  const { province, city } = findDistrict([latitude, longitude]);
  // The set drops a repeated name: for Shanghai province and city are both 上海市, which is then
  // written once.
  const place = `${[...new Set([province, city])].join('')}，${latitude.toFixed(6)}，${longitude.toFixed(6)}`;
  return layout(name, `<div class="map"><div class="pin"></div></div><h1>${name}</h1><p class="quiet">${place}</p>`);
}

/** The operator's few pages outside the app that the app links to. */
export function servePages(response: ServerResponse, url: URL, { updateVersion, pageId }: Settings): boolean {
  // Functions, so that a request builds just the page it asks for; the policy's file is read anew
  // each time it is shown.
  const pages: Record<string, () => string> = {
    '/terms/service': () => layout('服务协议', serviceTerms),
    '/terms/privacy': () => layout('隐私政策', readPrivacyPolicy()),
    '/release/': () =>
      layout(
        '版本下载',
        `<h1>Rovaly</h1><p>${updateVersion ? `新版本 ${escapeMarkup(updateVersion)}` : '已经是最新版本'}</p>`,
      ),
    '/map': () => mapPage(url),
  };
  if (Object.hasOwn(pages, url.pathname)) {
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(pages[url.pathname]());
    return true;
  }
  // Links that people share name the app's page on the platform before the page within the app.
  const shared = `/p/${pageId}/`;
  if (!url.pathname.startsWith(shared)) return false;
  // With the page id "abc", "/p/abc/map?q=1,2" leads to "/map?q=1,2". Further slashes at the start
  // are dropped, because a browser would take "//name" for another host.
  response.writeHead(302, { Location: `/${url.pathname.slice(shared.length).replace(/^\/+/, '')}${url.search}` }).end();
  return true;
}
