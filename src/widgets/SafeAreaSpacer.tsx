import { View } from 'react-native';
import { useInsets } from '../runtime/insets';

/** Keeps a page's foot clear of the system's bottom area. */
export const SafeAreaSpacer = ({ backgroundColor }: { backgroundColor?: string }) => (
  <View style={{ height: useInsets().bottom, backgroundColor }} />
);
