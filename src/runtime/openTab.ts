import type { ScreenNavigation } from './navigate';

/** Goes back to the tabs, and opens one of them. */
export const openTab = (navigation: ScreenNavigation, name: string, params: object): void =>
  navigation.navigate('Root', { screen: name, params }, { pop: true });
