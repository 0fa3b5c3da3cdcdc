import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, gap, makeStyles, type Icon } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcView } from '../../../../runtime/views';
import { Button } from '../../views';
import type { OrderDetailLook } from './OrderDetailLook';

interface CopyRowProps extends Pick<OrderDetailLook, 'copyBy'> {
  icon?: Icon;
  onCopy: () => void;
  children: ReactNode;
}

/** A row whose text can be copied. */
export function CopyRow({ icon: Picture, copyBy, onCopy, children }: CopyRowProps) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <ZorbelcView viewStyle={styles.row} onClick={copyBy === 'tap' ? onCopy : undefined}>
      {Picture && <Picture size={pm(16)} color={colors.red} strokeWidth={1.8} />}
      <View style={styles.text}>{children}</View>
      {copyBy === 'button' && (
        <Button caption="复制" kind="quiet" size="small" width={36} height={18} fontSize={10} onClick={onCopy} />
      )}
    </ZorbelcView>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  text: { flex: 1 },
}));
