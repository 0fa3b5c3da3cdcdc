import { useSyncExternalStore } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { makeStyles, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { toastStore } from '../../../runtime/toasts';

const hasCentredToast = () => toastStore.get()?.position === 'center';

/** Fills a page, or a list, until its first answer has come. */
export function Waiting() {
  const { pm, t } = usePage();
  // A page's loading toast would lie half over the wheel.
  const isCovered = useSyncExternalStore(toastStore.subscribe, hasCentredToast);
  return (
    <View style={[stylesFor(pm).waiting, isCovered && { opacity: 0 }]}>
      <ActivityIndicator size="large" color={useAccent()} accessibilityLabel={t('加载中...')} />
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  waiting: { flex: 1, minHeight: pm(200), alignItems: 'center', justifyContent: 'center' },
}));
