import { wechat } from '../platform/wechat';

/** Shares a page, a picture or a mini program; `errCode` 0 means that it was shared. */
export const shareToWechat = (kind: string, options: Record<string, unknown>) => wechat.share(kind, options);
