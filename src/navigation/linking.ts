import {
  getPathFromState as defaultPathFromState,
  getStateFromPath as defaultStateFromPath,
  type LinkingOptions,
  type ParamListBase,
} from '@react-navigation/native';
import { appConfig, isTabPath } from '../config/appConfig';
import { settings } from '../config/settings';
import { getUrlParamsAsFarAsPossible } from '../net/query';
import { developmentScreens } from './developmentScreens';
import { shellLinks } from './shellLinks';

const config = {
  initialRouteName: 'Root',
  screens: {
    Root: '',
    ...Object.fromEntries(appConfig.simplePages.map((slug) => [slug, slug])),
    ...Object.fromEntries(Object.keys(developmentScreens).map((name) => [name, name])),
    ...shellLinks,
    NotFound: '*',
  },
} as const;

type Linking = LinkingOptions<ParamListBase>;

/** Tabs share the root's address; the one that is open stands in its query, so that a reload comes back to it. */
const getPathFromState: Linking['getPathFromState'] = (state, options) => {
  const route = state.routes[state.index ?? state.routes.length - 1];
  if (route.name !== 'Root') return defaultPathFromState(state, options);
  const tabs = route.state;
  const tab = tabs ? tabs.routes[tabs.index ?? 0].name : (route.params as { screen?: string } | undefined)?.screen;
  return tab && tab !== appConfig.tabbarPaths[0] ? `/?tab=${tab}` : '/';
};

const getStateFromPath: Linking['getStateFromPath'] = (path, options) => {
  if (!/^\/?(\?|$)/.test(path)) return defaultStateFromPath(path, options);
  const { tab } = getUrlParamsAsFarAsPossible(path.includes('?') ? path : '');
  return { routes: [{ name: 'Root', params: tab && isTabPath(tab) ? { screen: tab } : undefined }] };
};

export const linking: Linking = {
  prefixes: [`${settings.urlScheme}://`],
  config: config as Linking['config'],
  getPathFromState,
  getStateFromPath,
};
