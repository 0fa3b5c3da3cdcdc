import type { ListedPage } from '../config/pageList';

export type { ListedPage };

/** A name that the page list can't vouch for: the backend sent it, or no such page exists. */
export type UnlistedPage = string & { readonly isUnlisted: true };

export type PageName = ListedPage | UnlistedPage;

/** For a link that is known to lead to no page. A record's field that names a page has the type `UnlistedPage`. */
export const unlistedPage = (name: string) => name as UnlistedPage;

declare global {
  /**
   * The route parameters by page name. Each page that reads any adds its own beside its store:
   * `declare global { interface RouteParams { car_detail: { car_uuid: string } } }`.
   */
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the pages fill it
  interface RouteParams {}
}

/** Parameters travel in an address, so they arrive as texts; whoever opens the page may leave any of them out. */
export type QueryOf<Page extends keyof RouteParams> = Partial<RouteParams[Page]>;

type Sendable<Params> = {
  [Name in keyof Params]?: string extends Params[Name] ? string | number | boolean | null : Params[Name];
};

/** What may be sent to a page: what it declares, or anything when it declares nothing. */
export type ParamsFor<Page> = Page extends keyof RouteParams ? Sendable<RouteParams[Page]> : Record<string, unknown>;
