import { randomUUID } from 'node:crypto';
import type { Caller } from './records/index.ts';
import type { Settings } from './settings.ts';

/** What an app knows of its company, its page and the person logged in; the app replaces its copy as a whole. */
export function buildSiteState({ companyId, pageId }: Settings, siteuser: Caller['siteuser'], root: string) {
  const host = new URL(root).host;
  return {
    company: {
      id: companyId,
      name: 'Rovaly',
      nickname: 'velmor2025',
      domain: host,
      mobile_url: root,
      url: root,
      settings: { oss_default_provider: null, terms_url: null },
      lang: 'zh-cn',
      type: 'standard',
      is_bbs: false,
      is_vykapp: true,
      is_mobile: true,
      is_pc: true,
      is_section: false,
      is_shop: true,
      use_customer: false,
      use_fenxiao: true,
      use_profile: false,
      use_receipt: true,
      credits_rate: 100,
      wechat_user_type: 'appuser',
      super_company_domain: host,
      m_super_company_domain: host,
      url_mobile_to_pc: '',
      bg_image2: null,
      mini_logo2: null,
      watermark_fop: null,
      delivery_delta: null,
    },
    page: { id: pageId, name: 'Rovaly', image: null, type: 'vykapp', alias: null, object_id: null, papp_page_args: [] },
    siteuser: siteuser ?? {},
    weixinuser: { quarvex_openid: null, headimgurl: null, id: null, is_subscribe: null, nickname: null, openid: null },
    settings: { SUPER_COMPANY_DOMAIN: host, SUPER_COMPANY_MOBILE_DOMAIN: host },
    release: '20251223-1-0000000000',
    request_id: randomUUID(),
    csrf_token: null,
    debug: false,
    is_darur: true,
    packages: {},
    platform: 'standand',
    product: {},
    qiniu: { token: 'no permissions' },
    qiniu_url: `${root}/media/`,
    runtime: 'vykapp_web',
    screen: 'mobile',
    szcode: false,
    type: 'page_public',
    x_forwarded_port: null,
  };
}
