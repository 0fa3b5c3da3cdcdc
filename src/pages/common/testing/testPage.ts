import { buildParamsString } from '../../../net/query';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreFactory } from '../../../runtime/store';
import { openStore } from './testStore';

type Reply = object | ((kwargs: any) => unknown);

interface PageAround {
  /** What the backend answers, by method; lists are empty where nothing is said. An error fails the call. */
  replies?: Record<string, Reply>;
  query?: Record<string, string>;
  isLoggedIn?: boolean;
}

/** A page's store for its tests, with a backend, a login and a navigation that record what is asked of them. */
export function openPage<State extends object, Actions>(
  factory: StoreFactory<State, Actions>,
  { replies = {}, query = {}, isLoggedIn = true }: PageAround = {},
) {
  const around = {
    replies: { 'qoruser_member_web.get_create_member': { object: { id: 1, uuid: 'member' } }, ...replies },
    isLoggedIn,
    calls: [] as { method: string; kwargs: any }[],
    /** Toasts, alerts and numbers dialled. */
    said: [] as string[],
    /** Pages by name and parameters, with "replace" where they take this one's place. */
    opened: [] as string[],
  };
  const { calls, said, opened } = around;
  const globals = new Map<string, unknown>();
  const stored = new Map<string, unknown>();
  const vyk = {
    query,
    t: (text: string) => text,
    getStorage: async (key: string) => stored.get(key) ?? null,
    setStorage: async (key: string, value: unknown) => void stored.set(key, value),
    getLoginSiteuserId: () => (around.isLoggedIn ? 7 : undefined),
    getGlobalLocals: (key: string) => globals.get(key),
    setGlobalLocals: (key: string, value: unknown) => void globals.set(key, value),
    showToast: ({ title }: { title: string }) => said.push(title),
    alert: (title: string, message: string) => said.push(`${title}: ${message}`),
    makePhoneCall: ({ phoneNumber }: { phoneNumber: string }) => said.push(`tel:${phoneNumber}`),
    asPromiseNoReject: async (call: (options: object) => unknown, options: object) => call(options),
    goToHref: (href: string) => opened.push(href),
    app: {
      async run(method: string, kwargs: any) {
        calls.push({ method, kwargs });
        const reply = (around.replies as Record<string, Reply>)[method] ?? { status: 'success', objects: [] };
        const answer = await (typeof reply === 'function' ? reply(kwargs) : reply);
        if (answer instanceof Error) throw answer;
        return answer;
      },
      async wxLogin() {
        if (!around.isLoggedIn) opened.push('feature-login');
        return around.isLoggedIn;
      },
      goToPappUrl: (page: string, params: object, { redirectTo = false } = {}) =>
        opened.push([page, buildParamsString(params as any), redirectTo && 'replace'].filter(Boolean).join(' ')),
    },
  };
  const store = openStore(factory, vyk);
  const kwargsOf = (method: string) => calls.filter((call) => call.method === method).map(({ kwargs }) => kwargs);
  return Object.assign(around, { store, state: store.state, vyk: vyk as unknown as DarurVykProxy, kwargsOf });
}
