import type { NavigationState } from '@react-navigation/native';
import { appConfig } from '../config/appConfig';

type Route = NavigationState['routes'][number];

/** These only name the page to come back to. */
const IMPERSONAL = ['page_name', 'pageName'];

const hasParams = ({ params }: Route) => Object.keys(params ?? {}).some((key) => !IMPERSONAL.includes(key));

function withoutParams(root: Route): Route {
  const tabs = root.state as NavigationState | undefined;
  if (!tabs) return root;
  const routes = tabs.routes.map((tab) => ({ ...tab, params: undefined }));
  return { ...root, params: undefined, state: { ...tabs, routes } };
}

/**
 * Parameters tell what a person looked for, bought or was about to pay, so the screens that have some are closed. The
 * page in front is spared, since it would vanish under the user's finger; it asks the backend anew, as a guest.
 */
export function stackAfterLoginEnd(stack: NavigationState): NavigationState {
  const front = stack.routes[stack.index];
  const isSpared = (route: Route) => route === front && appConfig.simplePages.includes(route.name);
  const routes = stack.routes
    .filter((route) => route.name === 'Root' || !hasParams(route) || isSpared(route))
    .map((route) => (route.name === 'Root' ? withoutParams(route) : route));
  return { ...stack, routes, index: routes.length - 1 };
}
