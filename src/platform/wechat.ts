import { requireOptionalNativeModule } from 'expo';
import { openBrowser } from './links';

/** What the vendor's SDK offers where the build holds it; it can't be had for every build. */
interface WechatModule {
  registerApp(appId: string, universalLink: string): Promise<boolean>;
  isWXAppInstalled(): Promise<boolean>;
  sendAuthRequest(scope: string): Promise<{ code?: string; [field: string]: unknown }>;
  share(kind: string, options: Record<string, unknown>): Promise<{ errCode: number; errStr?: string }>;
  pay(order: Record<string, unknown>): Promise<{ type?: string; errCode: number; errStr?: string }>;
  openCustomerServiceChat(corpId: string, link: string): Promise<unknown>;
}

const native = requireOptionalNativeModule<WechatModule>('RovalyWechat');

export const hasWechatSdk = Boolean(native);

const missing = async (): Promise<never> => {
  throw new Error('WeChat SDK is not part of this build');
};

export const wechat: WechatModule = native ?? {
  registerApp: missing,
  isWXAppInstalled: async () => false,
  sendAuthRequest: missing,
  share: missing,
  pay: missing,
  // The chat is a web page too, which leads to the app where there is one.
  openCustomerServiceChat: async (_corpId, link) => {
    await openBrowser(link);
    return { errCode: 0 };
  },
};
