import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTabPath } from '../../../config/appConfig';
import { usePage } from '../../../runtime/pageContext';

/** How much of the page's foot the system covers; under a tab's page the tab bar has made that room. */
export function useBottomInset(): number {
  const { route } = usePage();
  const { bottom } = useSafeAreaInsets();
  return isTabPath(route.name ?? '') ? 0 : bottom;
}
