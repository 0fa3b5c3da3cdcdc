import House from 'lucide-react-native/icons/house';
import { HomeTitle } from '../../common/views';

/** A page's `header` with the way home in place of the back arrow. */
export const homeHeader = (title: string, onHome: () => void) => ({
  backArrowVisibility: 'hidden' as const,
  children: <HomeTitle title={title} icon={House} onHome={onHome} />,
});
