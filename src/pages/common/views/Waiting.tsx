import { ActivityIndicator, View } from 'react-native';
import { makeStyles, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';

/** Fills a page, or a list, until its first answer has come. */
export function Waiting() {
  const { pm, t } = usePage();
  return (
    <View style={stylesFor(pm).waiting}>
      <ActivityIndicator size="large" color={useAccent()} accessibilityLabel={t('加载中...')} />
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  waiting: { flex: 1, minHeight: pm(200), alignItems: 'center', justifyContent: 'center' },
}));
