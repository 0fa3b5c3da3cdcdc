import { View } from 'react-native';
import { getScreenInfo } from '../runtime/screenInfo';

/** Keeps a page's foot clear of the system's bottom area. */
export const SafeAreaSpacer = ({ backgroundColor }: { backgroundColor?: string }) => (
  <View style={{ height: getScreenInfo().safeAreaHeight, backgroundColor }} />
);
