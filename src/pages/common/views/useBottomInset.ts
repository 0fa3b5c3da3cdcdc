import { isTabPath } from '../../../config/appConfig';
import { useInsets } from '../../../runtime/insets';
import { usePage } from '../../../runtime/pageContext';

/** How much of the page's foot the system covers; under a tab's page the tab bar has made that room. */
export function useBottomInset(): number {
  const { route } = usePage();
  const { bottom } = useInsets();
  return isTabPath(route.name ?? '') ? 0 : bottom;
}
