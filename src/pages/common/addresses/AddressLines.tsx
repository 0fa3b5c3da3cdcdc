/*
 * Renders one address as two blocks of text: a row with name, number and optional badges, and the
 * place below it. It takes the fields of an address record directly as its props.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';
import type { AddressData } from './address';

/** The receiver with the badges, and under them where the goods go. */
export function AddressLines({ name, mobile, address, detail, tag, is_default }: AddressData) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Empty or missing parts are dropped before joining, so an address without a street leaves no
  // stray space.
  return (
    <View style={styles.lines}>
      <View style={styles.receiver}>
        <ZorbelcText style={styles.name} numberOfLines={1}>
          {name}
        </ZorbelcText>
        <ZorbelcText style={styles.mobile}>{mobile}</ZorbelcText>
        {is_default ? <ZorbelcText style={styles.badge}>{t('默认')}</ZorbelcText> : null}
        {tag ? <ZorbelcText style={[styles.badge, styles.tag]}>{t(tag)}</ZorbelcText> : null}
      </View>
      <ZorbelcText style={styles.place}>{[address, detail].filter(Boolean).join(' ')}</ZorbelcText>
    </View>
  );
}

/**
 * Only the name may shrink, so a long one is cut to its single line while the number and badges
 * keep their width. `tag` is applied after `badge` and turns its red text and border blue.
 */
const stylesFor = makeStyles((pm) => ({
  lines: { gap: pm(gap.xs) },
  receiver: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  name: { ...font.largeBold(pm), flexShrink: 1 },
  mobile: font.small(pm, colors.textSecondary),
  badge: {
    fontSize: pm(9),
    lineHeight: pm(13),
    color: colors.red,
    paddingHorizontal: pm(4),
    borderWidth: 1,
    borderColor: colors.red,
    borderRadius: pm(3),
  },
  tag: { color: colors.blue, borderColor: colors.blue },
  place: font.small(pm, colors.textSoft),
}));
