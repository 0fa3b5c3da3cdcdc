import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, gap, makeStyles, type Icon } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcView } from '../../../../runtime/views';
import { Button } from '../../views';
import type { OrderDetailLook } from './OrderDetailLook';

interface CopyRowProps extends Pick<OrderDetailLook, 'copyBy'> {
  /** Makes it the head of its card, with a pill to copy by; a row among others has a plain word. */
  icon?: Icon;
  onCopy: () => void;
  children: ReactNode;
}

const copy = { caption: '复制', size: 'small', height: 18 } as const;

/** A row whose text can be copied. */
export function CopyRow({ icon: Picture, copyBy, onCopy, children }: CopyRowProps) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <ZorbelcView viewStyle={styles.row} onClick={copyBy === 'tap' ? onCopy : undefined}>
      {Picture && <Picture size={pm(16)} color={colors.red} strokeWidth={1.8} />}
      <View style={styles.text}>{children}</View>
      {copyBy === 'button' &&
        (Picture ? (
          <Button {...copy} kind="quiet" width={36} fontSize={10} onClick={onCopy} />
        ) : (
          <>
            <View style={styles.divider} />
            <Button {...copy} kind="text" style={styles.word} onClick={onCopy} />
          </>
        ))}
    </ZorbelcView>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  text: { flex: 1 },
  divider: { width: 1, height: pm(10), backgroundColor: colors.border },
  // The button is a thumb wide; its word ends where the other rows' values do.
  word: { marginHorizontal: -pm(6) },
}));
