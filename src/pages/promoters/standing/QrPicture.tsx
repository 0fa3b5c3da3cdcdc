import { View } from 'react-native';
import { radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Image } from '../../../runtime/views';

/** The invitation's code. It keeps its room, of `size` design pixels, until the address is there. */
export function QrPicture({ address, size }: { address: string | null; size: number }) {
  const { pm, t } = usePage();
  const square = { width: pm(size), height: pm(size), borderRadius: pm(radius.small) };
  return (
    <View style={square}>
      {address ? <Image src={address} accessibilityLabel={t('邀请二维码')} style={square} /> : null}
    </View>
  );
}
