import { StackActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { isTabPath } from '../config/appConfig';
import { globalEvents } from '../net/globals';
import { getUrlParamsAsFarAsPossible } from '../net/query';
import { openTab } from './openTab';
import { getNextScanId } from './scanIds';

export type ScreenNavigation = NavigationProp<ParamListBase>;

export interface GoToOptions {
  /** Takes the calling page's place. */
  redirectTo?: boolean;
}

interface StackRoute {
  params?: { page_name?: string; pageName?: string };
}

/** The screens of the stack, the front one last. A tab's own navigator lies within the stack's first screen. */
const stackOf = (navigation: ScreenNavigation): readonly StackRoute[] =>
  (navigation.getParent<ScreenNavigation | undefined>() ?? navigation).getState().routes;

/** A picker is told by a parameter which page gets its choice. */
function isPickerFor({ params }: StackRoute, name: string): boolean {
  const opener = params?.page_name ?? params?.pageName;
  return Boolean(opener) && name.endsWith(`-${opener}`);
}

/**
 * Opens a route above the current one. The tabs are gone back to, and never take another screen's place; so is the page
 * to which a picker hands its choice. A screen that is no longer in front opens nothing: the user has gone on without it.
 */
export function openRoute(
  navigation: ScreenNavigation,
  name: string,
  params: object,
  { redirectTo }: GoToOptions = {},
): void {
  if (!navigation.isFocused()) return;
  if (isTabPath(name)) openTab(navigation, name, params);
  else if (name === 'Root') navigation.navigate(name, params, { pop: true });
  else if (redirectTo) navigation.dispatch(StackActions.replace(name, params));
  else if (isPickerFor(stackOf(navigation).at(-1)!, name)) navigation.navigate(name, params, { pop: true });
  else navigation.dispatch(StackActions.push(name, params));
}

/** Opens a route that is written as a name with a query. */
export const goToHrefFactory =
  (getNavigation: () => ScreenNavigation | null) =>
  (href: string, options: GoToOptions = {}): void => {
    console.log('跳转到链接', href, options);
    const [name, query] = String(href ?? '').split('?');
    const navigation = getNavigation();
    if (!name || !navigation) return;
    openRoute(navigation, name, query ? getUrlParamsAsFarAsPossible(query) : {}, options);
  };

/** One step, whatever it is given; none for a page that is no longer in front, since it would close another. */
export const navigateBackFactory = (getNavigation: () => ScreenNavigation | null) => (): void => {
  const navigation = getNavigation();
  if (!navigation?.isFocused()) return;
  if (navigation.canGoBack()) navigation.goBack();
  else navigation.dispatch(StackActions.replace('Root'));
};

export type ShowActionSheet = (
  options: { options: string[]; cancelButtonIndex?: number; title?: string },
  callback: (index?: number) => void,
) => void;

interface ActionSheetOptions {
  itemList: string[];
  alertText?: string;
}

export const showActionSheetFactory =
  (getShowActionSheet: () => ShowActionSheet | undefined) =>
  async ({ itemList, alertText }: ActionSheetOptions): Promise<{ errMsg: string; tapIndex?: number }> => {
    const show = getShowActionSheet();
    if (!show) return { errMsg: 'showActionSheet:fail' };
    const cancelIndex = itemList.indexOf('取消');
    const tapIndex = await new Promise<number | undefined>((resolve) =>
      show(
        {
          options: itemList,
          cancelButtonIndex: cancelIndex < 0 ? undefined : cancelIndex,
          title: alertText || undefined,
        },
        resolve,
      ),
    );
    return { errMsg: 'showActionSheet:ok', tapIndex };
  };

export interface ScanResult {
  type?: string;
  data?: string;
  scanId: number;
  /** Set when the user left the scanner without a code. */
  isCancelled?: boolean;
}

declare global {
  interface AppEvents {
    'darur:plugin-barcode:scanned': [scan: ScanResult];
  }
}

export const scanCodeFactory =
  (getNavigation: () => ScreenNavigation | null) =>
  (options?: unknown): Promise<{ errMsg: string; result?: string; scanType?: string }> => {
    console.log('scanCode:call', options);
    const navigation = getNavigation();
    if (!navigation) return Promise.resolve({ errMsg: 'scanCode:fail cancel' });
    const scanId = getNextScanId();
    return new Promise((resolve) => {
      const onScanned = (scan: ScanResult) => {
        if (scan.scanId !== scanId) return;
        console.log('scanCode:scanned', scan.type);
        globalEvents.removeListener('darur:plugin-barcode:scanned', onScanned);
        if (scan.isCancelled) resolve({ errMsg: 'scanCode:fail cancel' });
        else resolve({ errMsg: 'scanCode:ok', result: scan.data, scanType: scan.type });
      };
      globalEvents.on('darur:plugin-barcode:scanned', onScanned);
      navigation.navigate('plugin-barcode', { scanId });
    });
  };
