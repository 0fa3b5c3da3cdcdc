import { buildParamsString } from '../../../net/query';
import type { RunOptions } from '../../../runtime/ccode';
import { filters } from '../../../runtime/filters';
import { conversions } from '../../../runtime/functions/conversions';
import type { GoToOptions } from '../../../runtime/navigate';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { ModalQuestion } from '../../../runtime/showModal';

/** What is answered, or a function of the call's arguments that answers it. An error fails the call. */
export type Reply = object | ((kwargs: any) => unknown);

export interface Surroundings {
  /** By the method of `run` or the path of `fetch`. Where nothing is said, all succeeds and lists are empty. */
  replies?: Record<string, Reply>;
  query?: Record<string, string>;
  isLoggedIn?: boolean;
  /** What the user answers to a modal; a promise keeps it open. */
  confirms?: boolean | Promise<boolean>;
  storage?: Record<string, unknown>;
  globals?: Record<string, unknown>;
  /** Whatever else the page uses of its proxy. */
  proxy?: Partial<Record<keyof DarurVykProxy, unknown>>;
}

type StorageKey = string | { key: string; data?: unknown };

const MEMBER = { id: 1, uuid: 'member', data: { siteuser_id: 7 } };
const SUCCESS = { status: 'success', objects: [] };

const nameOf = (key: StorageKey) => (typeof key === 'string' ? key : key.key);

/** A page's proxy for tests: a backend, a user, a device and a navigation that record what is asked of them. */
export function openProxy(given: Surroundings = {}) {
  const { query = {}, isLoggedIn = true, confirms = true, proxy } = given;
  const replies: Record<string, Reply> = {
    'qoruser_member_web.get_create_member': { object: MEMBER },
    ...given.replies,
  };
  const around = {
    replies,
    isLoggedIn,
    confirms,
    storage: { ...given.storage },
    globals: { ...given.globals },
    isInFront: true,
    calls: [] as { method: string; kwargs: any; params?: object }[],
    /** Toasts, alerts and numbers dialled. */
    said: [] as string[],
    /** The toast that shows now; `hideLoading` takes it along, as on the phone. */
    toast: null as string | null,
    modals: [] as ModalQuestion[],
    loadings: [] as { title?: string; mask?: boolean }[],
    isLoading: false,
    /** Pages by name and parameters, with "replace" where they take this one's place; "back" for a step back. */
    opened: [] as string[],
  };
  const { calls, said, opened } = around;
  const coverListeners: (() => void)[] = [];

  async function call(method: string, kwargs: unknown, { params }: RunOptions = {}) {
    calls.push({ method, kwargs, params });
    const reply = around.replies[method] ?? SUCCESS;
    const answer = await (typeof reply === 'function' ? reply(kwargs) : reply);
    if (answer instanceof Error) throw answer;
    return answer;
  }

  function open(target: string, { redirectTo }: GoToOptions = {}) {
    if (around.isInFront) opened.push(redirectTo ? `${target} replace` : target);
  }

  function openLoading(look = {}) {
    if (!around.isInFront) return () => {};
    around.loadings.push(look);
    around.isLoading = true;
    return () => void (around.isLoading = false);
  }

  const vyk = {
    ...conversions,
    query,
    filters,
    t: (text: string) => text,
    getPlatformPx: (size: number) => size,
    getLoginSiteuserId: () => (around.isLoggedIn ? 7 : undefined),

    getStorage: async (key: StorageKey) => around.storage[nameOf(key)] ?? null,
    async setStorage(key: StorageKey, value: unknown) {
      around.storage[nameOf(key)] = typeof key === 'string' ? value : key.data;
    },
    removeStorage: async (key: StorageKey) => void delete around.storage[nameOf(key)],
    getGlobalLocals: (key: string) => around.globals[key],
    setGlobalLocals: (key: string, value: unknown) => void (around.globals[key] = value),

    alert: (title: string, message: string) => void (around.isInFront && said.push(`${title}: ${message}`)),
    showToast: ({ title }: { title: string }) => said.push((around.toast = title)),
    hideToast: () => (around.toast = null),
    openLoading,
    showLoading: async (look?: object) => void openLoading(look),
    hideLoading: () => Object.assign(around, { isLoading: false, toast: null }),
    async showModal(question: ModalQuestion) {
      if (!around.isInFront) return { confirm: false, cancel: true };
      around.modals.push(question);
      const confirm = await around.confirms;
      return { confirm, cancel: !confirm };
    },
    makePhoneCall: ({ phoneNumber }: { phoneNumber: string }) => said.push(`tel:${phoneNumber}`),

    isFocused: () => around.isInFront,
    whenDrawn: async () => {},
    onCovered: (listener: () => void) => coverListeners.push(listener),
    goToHref: open,
    goToHome: (options?: GoToOptions) => open('default-home', options),
    navigateBack: () => open('back'),

    // A network that fails is a reply to `fetch`, and no rejection.
    fetch: async (path: string, kwargs = {}) => ({
      data: await call(path, kwargs).catch(({ message }) => ({ status: 'error', message: `网络错误: ${message}` })),
    }),
    app: {
      run: call,
      DarurBridge: { call: async (name: string) => (name === 'getPlatformOS' ? 'android' : undefined) },
      getMasterPagetemplateId: () => 542954,
      getPappSlug: () => 'usedcar',
      wxGotoLogin: () => open('feature-login'),
      async wxLogin() {
        if (!around.isLoggedIn) open('feature-login');
        return around.isLoggedIn;
      },
      goToPappUrl: (page: string, params: Record<string, unknown> = {}, options?: GoToOptions) =>
        open(`${page} ${buildParamsString(params)}`.trim(), options),
    },
    ...proxy,
  };

  return Object.assign(around, {
    vyk: vyk as unknown as DarurVykProxy,
    kwargsOf: (method: string) => calls.filter((made) => made.method === method).map(({ kwargs }) => kwargs),
    /** Another page opens above this one. */
    cover() {
      around.isInFront = false;
      coverListeners.splice(0).forEach((listener) => listener());
    },
  });
}
