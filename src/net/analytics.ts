/*
 * Turns page and app lifecycle signals into usage reports, each sent as the query string of one
 * request. Two pieces of module state carry the story: the current page, and a list of time
 * markers from which durations are measured. `raise` fixes a report's slug, params and duration at
 * once, while `send` fills in the device, company and user when the delay is over. A page's
 * viewing time must therefore be raised before the current page is replaced.
 */
import { appConfigBase } from '../config/appConfig';
import { API_URL } from '../config/constants';
import { appSettings } from '../config/release';
import { getTitleByRouteName } from '../config/routes';
import { getSystemInfoSync } from '../platform/device';
import { getInstallation, getZstoreState, type Installation } from './installation';

type RouteParams = Record<string, unknown> | undefined;

interface Marker {
  type: 'start' | 'route' | 'active';
  time: number;
  slug?: string;
}

const VIEW_DELAY = 1000;

/**
 * With an empty slug and no route marker at first, entering the first page reports no viewing
 * time.
 */
let currentPage: { pageGroupSlug: string; pageParams: RouteParams } = { pageGroupSlug: '', pageParams: undefined };
let markers: Marker[] = [{ type: 'start', time: Date.now() }];

/** The page shown last; it still names it after that page has gone. */
export const getCurrentPageRoute = () => currentPage;

/** Unlike the requests' own builder this keeps null and empty values: only absent ones are left out. */
export function buildParamsString(params?: Record<string, unknown>): string {
  return Object.entries(params ?? {})
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&');
}

export function getUUID({ dash = false } = {}): string {
  const id = 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (letter) => {
    const random = Math.floor(Math.random() * 16);
    // The `y` digit keeps two random bits and sets the top one, so it is 8, 9, a or b: 13 & 3 is
    // 1, and 1 | 8 gives 9.
    return (letter === 'x' ? random : (random & 3) | 8).toString(16);
  });
  return dash ? id : id.replaceAll('-', '');
}

interface Report {
  event: string;
  slug: string;
  params: RouteParams;
  duration?: number;
  extra?: Record<string, unknown>;
}

function buildRecord({ event, slug, params, duration, extra }: Report) {
  const { company, page } = appConfigBase.zstoreState;
  // Read when the report is sent, so a delayed one carries the installation stored by then.
  const installationId = getInstallation()?.installation_id ?? null;
  const device = getSystemInfoSync();
  const search = buildParamsString(params);
  // The address is encoded again as a value in `send`: `{ id: 5 }` gives `slug?id=5` here and
  // `slug%3Fid%3D5` in the request.
  const url = search ? `${slug}?${search}` : slug;
  // `app_shop-index` splits into `app_shop` and `index`, reported as `shop` and `index`; any other
  // slug leaves both fields empty.
  const [group, pageSlug] = slug.startsWith('app_') ? slug.split('-') : ['', ''];
  return {
    type: 'darur',
    vykapp_type: 'android',
    vykapp_event: event,
    request_id: getUUID(),
    page_id: page.id,
    company_id: appSettings.data.szcodeAppSettingsID ? 500 : company.id,
    company_domain: company.domain,
    installation_id: installationId,
    da_a: installationId,
    platform: 'android',
    platform_version: device.osVersion ?? undefined,
    vykapp_brand: device.brand ?? undefined,
    vykapp_model: device.modelName ?? undefined,
    vykapp_version: device.osVersion ?? undefined,
    vykapp_system: device.deviceName,
    vykapp_platform: device.osName ?? undefined,
    vykapp_sdk_version: device.osBuildId ?? undefined,
    vykapp_benchmark_level: device.platformApiLevel ?? undefined,
    vykapp_url: url,
    vykhref: url,
    papp_slug: group.split('_')[1] ?? '',
    papp_page_slug: pageSlug,
    title: getTitleByRouteName(slug),
    request_start_response_end: duration,
    siteuser_id: getZstoreState()?.siteuser?.id ?? 0,
    ...extra,
  };
}

function send(report: Report) {
  const record = buildRecord(report);
  console.log(`上报统计数据: ${report.event} ${record.vykapp_url}`);
  // A lost report is not worth a user's time, nor a retry. A browser keeps an answer in memory until it has been read.
  globalThis
    .fetch(`${API_URL}/quarvex.gif?${buildParamsString(record)}`)
    .then((answer) => answer.text())
    .catch(() => {});
}

function raise(event: string, delay: number, more: Partial<Report> = {}) {
  // Taken now rather than when the timer fires, so the report names the page that was current at
  // this moment, unless `more` brings its own slug and params.
  const report = { event, slug: currentPage.pageGroupSlug, params: currentPage.pageParams, ...more };
  if (delay > 0) setTimeout(send, delay, report);
  else send(report);
}

const since = (marker: Marker) => Date.now() - marker.time;
const dropMarkers = (drop: (marker: Marker) => boolean) => {
  markers = markers.filter((marker) => !drop(marker));
};

function raiseSumView(delay: number) {
  const marker = markers.findLast(({ type, slug }) => type === 'route' && slug === currentPage.pageGroupSlug);
  if (marker) raise('darur.sum_view', delay, { duration: since(marker) });
}

/**
 * Entering A at 0 ms and B at 5000 ms raises a view of A with duration 5000, which is sent at
 * about 6000 ms. The old marker is looked up and dropped by the current slug, so both steps must
 * come before `currentPage` changes.
 */
function enterPage(slug: string, params: RouteParams) {
  raiseSumView(VIEW_DELAY);
  dropMarkers((marker) => marker.type === 'route' && marker.slug === currentPage.pageGroupSlug);
  currentPage = { pageGroupSlug: slug, pageParams: params };
  markers = [...markers, { type: 'route', slug, time: Date.now() }];
}

function enterBackground() {
  // Without a delay the request leaves within this call instead of depending on a timer.
  raiseSumView(0);
  dropMarkers((marker) => marker.type === 'route');
  raise('darur.background', 0);
  // The start marker is the list's first entry, later ones are appended and filtering keeps their
  // order, so looking at index 0 is enough. Once removed it is not made again, and this duration
  // is reported a single time.
  if (markers[0]?.type === 'start') {
    raise('darur.sum_start_to_background', 0, { duration: since(markers[0]) });
    markers = markers.slice(1);
  }
  const active = markers.findLast((marker) => marker.type === 'active');
  if (active) {
    raise('darur.sum_active_to_background', 0, { duration: since(active) });
    dropMarkers((marker) => marker.type === 'active');
  }
}

export interface LifecycleReport {
  onShowType?: 'init' | 'focus' | 'active';
  onHideType?: 'background' | 'destory';
  route?: { params?: object };
  /** A block inside another page is viewed, but never becomes the app's current page. */
  isEmbedded?: boolean;
}

export function sendAnalyticsEvent(slug: string, name: 'onShow' | 'onHide', report: LifecycleReport) {
  const { onShowType, onHideType, route, isEmbedded } = report;
  const params = route?.params as RouteParams;
  if (name === 'onShow') {
    // Showing the current slug again keeps its marker, so its time goes on counting from the first
    // entry.
    if (onShowType !== 'active' && !isEmbedded && slug !== currentPage.pageGroupSlug) enterPage(slug, params);
    // Slug and params are passed on because an embedded block differs from `currentPage`, which
    // `raise` would use otherwise.
    if (onShowType === 'init') raise('darur.view', VIEW_DELAY, { slug, params });
    if (onShowType === 'active') {
      // Replacing the earlier marker keeps at most one, so the time to background counts from the
      // latest activation.
      dropMarkers((marker) => marker.type === 'active');
      markers = [...markers, { type: 'active', time: Date.now() }];
      raise('darur.active', VIEW_DELAY);
    }
  } else if (onHideType === 'background') {
    enterBackground();
  }
}

export const sendAnalyticsEventStart = () => raise('darur.start', VIEW_DELAY);

/**
 * `extra` is spread last into the record, so these ids win over the ones read from storage.
 */
export const sendAnalyticsEventRegister = ({ installation_id }: Installation) =>
  raise('darur.register', VIEW_DELAY, { extra: { installation_id, da_a: installation_id } });
