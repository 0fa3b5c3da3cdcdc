import type { Route } from '../../feature.ts';
import { layout } from '../../http/pages.ts';
import { isSiteuserId } from './invitations.ts';

/** A browser opens another app only at a tap, so the visitor chooses. */
const choicePage = (inApp: string, inBrowser: string) =>
  layout(
    '好友邀请',
    `<h1>好友邀请您加入 Rovaly</h1>
    <p class="quiet">还没有安装应用？可以先在浏览器中注册，以后用同一个手机号登录应用。</p>
    <a class="way first" href="${inApp}">在应用中打开</a>
    <a class="way" href="${inBrowser}">在浏览器中继续</a>`,
  );

/** The site's side of an invitation link: it leads to the landing page, on a phone to that of the installed app. */
export const serveInvitation: Route = ({ settings }, request, response, { pathname, searchParams }) => {
  const promoterId = searchParams.get('pshop_id') ?? '';
  if (pathname !== `/p/${settings.pageId}/` || !isSiteuserId(promoterId)) return false;
  const landing = `app_usedcar-qorpsp_sharetarget?pshop_id=${promoterId}`;
  if (request.headers['user-agent']?.includes('Android')) {
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' });
    response.end(choicePage(`${settings.urlScheme}://${landing}`, `/${landing}`));
  } else {
    response.writeHead(302, { Location: `/${landing}` }).end();
  }
  return true;
};
