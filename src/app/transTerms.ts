import { PRIVACY_TERM_URL, SERVICE_TERM_URL } from '../config/constants';

const links: Record<string, string | undefined> = {
  '《服务协议》': SERVICE_TERM_URL,
  '《隐私政策》': PRIVACY_TERM_URL,
};

/** Cuts a plain agreement into runs, in which the titles of the two agreements are links. */
export const transTerms = (text: string): { text: string; url?: string }[] =>
  text
    .split(/(《服务协议》|《隐私政策》)/)
    .filter(Boolean)
    .map((run) => ({ text: run, url: links[run] }));

/** Shown when the operator has given no agreement of their own. */
export const builtInTerms = `
我们非常重视您的个人信息和隐私保护，为了更好地保证您的个人权益，在您使用我们产品前，请务必仔细阅读所有条款：
其中隐私政策将向您说明：
1.为了向您提供交易服务，我们仅收集使用必要的信息；
2.为了保证您的账号安全，您需要授权我们读取本机识别码；
3.为了方便您在线选购商品，您需要授权我们获取您的位置权限；
4.我们已采取网络安全保护等措施保障您的信息安全；
5.未经您同意，我们不会向第三方提供您的信息；
6.您可以查询、修改、删除您的个人信息，也可以申请注销账户。

您可以点击同意并继续使用我们的App，或者点击拒绝并退出App。
`;
