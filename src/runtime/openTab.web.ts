import { StackActions } from '@react-navigation/native';
import type { ScreenNavigation } from './navigate';

/**
 * A browser's history gets one entry for all that happens at once. Going back to the tabs and opening another one are
 * two steps there, or the new tab would take the entry of the one to which the back key should lead.
 */
export function openTab(navigation: ScreenNavigation, name: string, params: object): void {
  const open = () => navigation.navigate('Root', { screen: name, params }, { pop: true });
  // A tab's own navigator lies within the stack's first screen.
  if (navigation.getParent()) return open();
  navigation.dispatch(StackActions.popToTop());
  setTimeout(open);
}
