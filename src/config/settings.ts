import { defaultPaymentStandIn, defaultSiteUrl } from './site';

/**
 * What the operator chooses for a build, each with a working development value.
 * The bundler writes the environment's values into the code, so each name must stand here in full.
 */
const siteUrl = process.env.EXPO_PUBLIC_SITE_URL || defaultSiteUrl;

export const settings = {
  siteUrl,
  apiUrl: process.env.EXPO_PUBLIC_API_URL || siteUrl,
  mediaUrl: process.env.EXPO_PUBLIC_MEDIA_URL || `${siteUrl}/media/`,
  /** Takes the forms of the object store that uploads use unless the company chose another. */
  uploadUrl: process.env.EXPO_PUBLIC_UPLOAD_URL || `${siteUrl}/upload/`,
  updateUrl: process.env.EXPO_PUBLIC_UPDATE_URL || `${siteUrl}/release/`,
  serviceTermUrl: process.env.EXPO_PUBLIC_SERVICE_TERM_URL || `${siteUrl}/terms/service`,
  privacyTermUrl: process.env.EXPO_PUBLIC_PRIVACY_TERM_URL || `${siteUrl}/terms/privacy`,
  mapWebUrl: process.env.EXPO_PUBLIC_MAP_WEB_URL || `${siteUrl}/map`,
  /** Answers a picture of the QR code of `data`. An album takes it only when the address ends as a picture does. */
  qrCodeUrl: process.env.EXPO_PUBLIC_QR_CODE_URL || `${siteUrl}/store/qrcode.png`,
  /** Dialled as it stands. The backend has the same number in its `global_config`. */
  serviceNumber: process.env.EXPO_PUBLIC_SERVICE_NUMBER ?? '4000000100',
  icpLookupUrl: process.env.EXPO_PUBLIC_ICP_LOOKUP_URL || 'https://beian.miit.gov.cn/',
  releaseChannel: process.env.EXPO_PUBLIC_RELEASE_CHANNEL || 'store',

  companyId: Number(process.env.EXPO_PUBLIC_COMPANY_ID || 1207),
  pageId: Number(process.env.EXPO_PUBLIC_PAGE_ID || 58116),
  /** Tenants that run without the platform's launch, as ids joined by ",". */
  ignoreLaunchCompanyIds: (process.env.EXPO_PUBLIC_IGNORE_LAUNCH_COMPANY_IDS || '')
    .split(',')
    .filter(Boolean)
    .map(Number),
  packageName: process.env.EXPO_PUBLIC_PACKAGE_NAME || 'com.velmor.rovaly',
  urlScheme: 'rovaly',

  /** Opened by the contract pages when they are given no contract. */
  sampleContract: process.env.EXPO_PUBLIC_SAMPLE_CONTRACT || 'ca73a4a2-2eba-403a-afec-a75a6353d7ca',
  /** The template from which a contract is started when none is named. */
  sampleContractTemplate: process.env.EXPO_PUBLIC_SAMPLE_CONTRACT_TEMPLATE || '88023a72-25d5-4e1b-a903-ff127f2fa19d',
  /** Opened by the order pages when they are given no order, and by the after-sales application without a line. */
  sampleOrder: process.env.EXPO_PUBLIC_SAMPLE_ORDER || 'c8d1ab4c-4b53-48f3-adcd-b7490838f2bb',
  sampleOrderLine: process.env.EXPO_PUBLIC_SAMPLE_ORDER_LINE || '91ab241a-ae4e-406d-a01a-d5afba956dfb',
  /** Opened by the gift page when it is given no coupon. */
  sampleCoupon: process.env.EXPO_PUBLIC_SAMPLE_COUPON || '13be75af-5afe-48c1-ad8f-001aba185b47',
  /** Shown by the product's page and the review block when they are given no product. */
  sampleProduct: process.env.EXPO_PUBLIC_SAMPLE_PRODUCT || 'eb2719a9-6aa0-44f7-acd1-29fa2e4c27de',
  /** Shown by the invoice's page when it is given no record. */
  sampleInvoice: process.env.EXPO_PUBLIC_SAMPLE_INVOICE || 'c5b1021a-0102-41aa-ab7a-d80bd00b9ada',
  /** Shown by the review's page when it is given no review. */
  sampleReview: process.env.EXPO_PUBLIC_SAMPLE_REVIEW || '3c236a71-6c55-4ca8-ad3d-dbda7c9e3361',
  /** Shown by the flash sale's page when it is given no entry. */
  sampleFlashEntry: process.env.EXPO_PUBLIC_SAMPLE_FLASH_ENTRY || '0bc346fe-44c0-4e50-af8d-f411456d6d6c',
  /** Searched for by the find-similar page when it is given no picture. */
  sampleSearchPicture: process.env.EXPO_PUBLIC_SAMPLE_SEARCH_PICTURE || 'goods/oil-gold.svg',
  /** The store that a profile shows when its route names none. */
  sampleStore: process.env.EXPO_PUBLIC_SAMPLE_STORE || '5500d173-e4f2-4487-af8e-f69a1b0ef17a',
  /** What a store's application shows until its two pictures are uploaded. */
  storeFrontPlaceholder: process.env.EXPO_PUBLIC_STORE_FRONT_PLACEHOLDER || 'specimen/storefront.svg',
  storeLicencePlaceholder: process.env.EXPO_PUBLIC_STORE_LICENCE_PLACEHOLDER || 'specimen/business.svg',
  /** What a shared product opens where mini-programs can't run. */
  shareFallbackUrl: process.env.EXPO_PUBLIC_SHARE_FALLBACK_URL || siteUrl,
  /** Opened by the screen for pages with camera and microphone when a link names none. */
  webrtcUrl: process.env.EXPO_PUBLIC_WEBRTC_URL || '',
  /** On the poster of a share that names no picture or no link, and of a user without an avatar. */
  shareImage: process.env.EXPO_PUBLIC_SHARE_IMAGE || 'car/suv-red-front-4-1.svg',
  shareLink: process.env.EXPO_PUBLIC_SHARE_LINK || `${siteUrl}/`,
  shareAvatar: process.env.EXPO_PUBLIC_SHARE_AVATAR || 'app/logo.svg',
  helpUrl: process.env.EXPO_PUBLIC_HELP_URL || `${siteUrl}/terms/service`,

  /** A name that the backend gives to whoever has none, beside "微信用户"; its owner is asked for a better one. */
  defaultNickname: process.env.EXPO_PUBLIC_DEFAULT_NICKNAME || '新用户',

  /** Shared with the backend; request bodies are enciphered with it. */
  bodyKey: process.env.EXPO_PUBLIC_BODY_KEY || '6d1f0c8e2b7a4953a1e6d4c0b8f73529',

  amapAndroidKey: process.env.EXPO_PUBLIC_AMAP_ANDROID_KEY || '9c3d7e1f0a5b8264c7e9d1a3f5b0826d',
  amapIosKey: process.env.EXPO_PUBLIC_AMAP_IOS_KEY || '5e8f1a2c7b9d4036e1f5a8c2d7b04e93',
  amapJsKey: process.env.EXPO_PUBLIC_AMAP_JS_KEY ?? '2f6a9d0c4e8b1357a9c2e4f6b8d01357',
  amapJsSecurityCode: process.env.EXPO_PUBLIC_AMAP_JS_SECURITY_CODE ?? '8b2e5f9a1c4d7063b8e1f4a7c0d3e692',
  /** What plays the payment apps where there are none: "ask", "pay", "cancel" or "fail". Nothing does when empty. */
  paymentStandIn: process.env.EXPO_PUBLIC_PAYMENT_STAND_IN || defaultPaymentStandIn,
  pushAccessId: process.env.EXPO_PUBLIC_PUSH_ACCESS_ID || '2795306148',
  pushAccessKey: process.env.EXPO_PUBLIC_PUSH_ACCESS_KEY || 'QW7ZK2MX9RTV',
  wechatAppId: process.env.EXPO_PUBLIC_WECHAT_APP_ID || '',
  wechatUniversalLink: process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK || '',
};
