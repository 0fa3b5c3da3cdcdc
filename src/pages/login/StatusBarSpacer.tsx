import { useState } from 'react';
import { View } from 'react-native';
import { getScreenInfo } from '../../runtime/screenInfo';

/** An empty strip as high as the status bar, for content that stands on a layer of its own. */
export function StatusBarSpacer({ backgroundColor }: { backgroundColor?: string }) {
  const [{ statusBarHeight }] = useState(getScreenInfo);
  return <View style={{ height: statusBarHeight, backgroundColor: backgroundColor || undefined }} />;
}
