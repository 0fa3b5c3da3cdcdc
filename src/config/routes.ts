import { appConfigBase } from './appConfig';
import { own } from './own';

/** What a page says of its route. A block that is only ever embedded has none. */
export interface RouteLook {
  /** Names the route, also in analytics; the header that the page draws has a title of its own. */
  title?: string;
  headerTextStyle?: 'black' | 'white';
}

export function setRouteLook(name: string, { title = '', headerTextStyle = 'black' }: RouteLook): void {
  const page = own(appConfigBase.slideVykapps, name);
  if (page) page.json = { ...page.json, navigationBarTitleText: title, navigationBarTextStyle: headerTextStyle };
}

/** The title of a route: what was set at run time, else the page's own, else the route's name. */
export function getTitleByRouteName(name: string, overrides: Record<string, string | null> = {}): string {
  const fallback = name || 'default-name';
  const page = own(appConfigBase.slideVykapps, name);
  if (!page) return fallback;
  return own(overrides, name) ?? (page.json.navigationBarTitleText || fallback);
}

interface HeaderStyles {
  headerShown?: boolean;
  headerStyle: { backgroundColor: string };
  headerTintColor: string;
}

/** The navigator's own header for a route; pages that draw their header themselves hide it. */
export function getHeaderStylesByRouteName(name: string): HeaderStyles {
  const page = own(appConfigBase.slideVykapps, name);
  if (!page) return { headerStyle: { backgroundColor: '#FFF' }, headerTintColor: '#000' };
  return {
    headerShown: page.json.navigationStyle !== 'custom',
    headerStyle: { backgroundColor: page.json.navigationBarBackgroundColor },
    headerTintColor: page.json.navigationBarTextStyle === 'black' ? '#000' : '#FFF',
  };
}
