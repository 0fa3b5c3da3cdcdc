import { View } from 'react-native';
import { usePage } from '../../../runtime/pageContext';
import { Button } from './Button';

/** Under what has arrived: more belongs here that could not be loaded. */
export function FailedEnd({ onRetry }: { onRetry: () => void }) {
  const { pm } = usePage();
  return (
    <View style={{ height: pm(60), alignItems: 'center', justifyContent: 'center' }}>
      <Button caption="加载失败，点击重试" kind="outlined" size="small" width={140} onClick={onRetry} />
    </View>
  );
}
