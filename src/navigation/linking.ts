import type { LinkingOptions, ParamListBase } from '@react-navigation/native';
import { appConfig, isTabPath } from '../config/appConfig';
import { settings } from '../config/settings';
import { buildParamsString } from '../net/analytics';
import { getUrlParamsAsFarAsPossible } from '../net/query';
import { developmentScreens } from './developmentScreens';
import { shellLinks } from './shellLinks';

type Linking = LinkingOptions<ParamListBase>;

const hasLink = (name: string) =>
  appConfig.simplePages.includes(name) || shellLinks.includes(name) || Object.hasOwn(developmentScreens, name);

/**
 * A page's address is its route's name with its parameters as the query. Tabs share the root's address; the one that is
 * open stands in its query, so that a reload comes back to it.
 */
const getPathFromState: Linking['getPathFromState'] = (state) => {
  const route = state.routes[state.index ?? state.routes.length - 1];
  if (route.name !== 'Root') {
    const query = buildParamsString(route.params as Record<string, unknown> | undefined);
    return query ? `/${route.name}?${query}` : `/${route.name}`;
  }
  const tabs = route.state;
  const tab = tabs ? tabs.routes[tabs.index ?? 0].name : (route.params as { screen?: string } | undefined)?.screen;
  return tab && tab !== appConfig.tabbarPaths[0] ? `/?tab=${tab}` : '/';
};

/** A link puts the tabs beneath the page that it opens. */
const getStateFromPath: Linking['getStateFromPath'] = (path) => {
  const [name] = path.replace(/^\/+/, '').split(/\/*(?:[?#]|$)/);
  const params = path.includes('?') ? getUrlParamsAsFarAsPossible(path.replace(/#.*/, '')) : undefined;
  if (name) return { index: 1, routes: [{ name: 'Root' }, { name: hasLink(name) ? name : 'NotFound', path, params }] };
  return { routes: [{ name: 'Root', params: params && isTabPath(params.tab) ? { screen: params.tab } : undefined }] };
};

export const linking: Linking = {
  prefixes: [`${settings.urlScheme}://`],
  config: { initialRouteName: 'Root', screens: {} },
  getPathFromState,
  getStateFromPath,
};
