import { StackActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { isTabPath } from '../config/appConfig';
import { globalEvents } from '../net/globals';
import { getUrlParamsAsFarAsPossible } from '../net/query';
import { getNextScanId } from './scanIds';

export type ScreenNavigation = NavigationProp<ParamListBase>;

export interface GoToOptions {
  redirectTo?: boolean;
}

/** Whether the route is what the user sees now, but with other parameters: another car, another product. */
function isOtherOfSameKind(navigation: ScreenNavigation, name: string, params: object): boolean {
  const { routes, index } = navigation.getState();
  const current = routes[index];
  return current.name === name && JSON.stringify(current.params ?? {}) !== JSON.stringify(params);
}

/**
 * Opens a route, going back to it where it lies beneath the current one. A tab is switched to, and never takes another
 * screen's place.
 */
export function openRoute(
  navigation: ScreenNavigation,
  name: string,
  params: object,
  { redirectTo }: GoToOptions = {},
): void {
  if (isTabPath(name)) navigation.navigate('Root', { screen: name, params }, { pop: true });
  else if (redirectTo) navigation.dispatch(StackActions.replace(name, params));
  else if (isOtherOfSameKind(navigation, name, params)) navigation.dispatch(StackActions.push(name, params));
  else navigation.navigate(name, params, { pop: true });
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

/** One step, whatever it is given. */
export const navigateBackFactory = (getNavigation: () => ScreenNavigation | null) => (): void => {
  const navigation = getNavigation();
  if (navigation?.canGoBack()) navigation.goBack();
  else navigation?.dispatch(StackActions.replace('Root'));
};

export type ShowActionSheet = (
  options: { options: string[]; cancelButtonIndex?: number; title?: string },
  callback: (index?: number) => void,
) => void;

export interface ActionSheetOptions {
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

export const scanCodeFactory =
  (getNavigation: () => ScreenNavigation | null) =>
  (options?: unknown): Promise<{ errMsg: string; result?: string; scanType?: string }> => {
    console.log('scanCode:call', options);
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
      getNavigation()?.navigate('plugin-barcode', { scanId });
    });
  };
