import type { PageName } from '../../../runtime/pageNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { BoundEvent } from '../../../runtime/store';

type AnyParam = { [Page in keyof RouteParams]: keyof RouteParams[Page] }[keyof RouteParams];

/** A page, with the name and the value of at most one route parameter. */
export interface Link {
  eventData: PageName;
  eventData2?: AnyParam;
  eventData3?: string;
}

/** The action that follows a link. It asks for no login. */
export const goToHref =
  (vyk: DarurVykProxy) =>
  (_context: unknown, { context: { eventData: page, eventData2: name, eventData3: value } }: BoundEvent<Link>) =>
    vyk.app.goToPappUrl(page, name ? { [name]: value } : {}, { redirectTo: false });
