/*
 * Draws the card of frequent questions on the selling tab, each of which unfolds to its answer.
 * Whether a question is open is kept in its own `show` in the store. A tap sends the whole item to
 * the handler, and the new `show` then turns the arrow and adds or removes the answer.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { StyleSheet, View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { DisplayRichtext } from '../../runtime/richText/DisplayRichtext';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Card } from '../common/views';
import type { SellTabProps } from './sellTab.store';

/**
 * While `isQut` is false the list is taken as null, so the card shows its headings and no
 * questions. The same happens while `queItem` is missing.
 */
export function Questions({ state, on, t, pm }: SellTabProps) {
  const styles = stylesFor(pm);
  return (
    <Card>
      <ZorbelcText style={styles.heading}>{t('保障')}</ZorbelcText>
      <View style={styles.underline} />
      <ZorbelcText accessibilityRole="header" style={font.largeBold(pm)}>
        {t('常见问题解答')}
      </ZorbelcText>
      {(state.isQut ? state.queItem : null)?.map((item, index) => {
        // `show` also decides `aria-expanded`, the name under which the tap is sent, and whether
        // the answer is drawn at all. Nothing here closes the other questions.
        const Arrow = item.show ? ChevronUp : ChevronDown;
        // The answer lies beside the pressable row and not inside it, so a tap on the answer does
        // not fold it. The question itself is cut to one line, which keeps the row at its fixed
        // height.
        return (
          <View key={index}>
            <ZorbelcView
              viewStyle={styles.row}
              aria-expanded={item.show}
              onClick={on(`${item.show ? 'View92' : 'View93'}:onClick:展示收起:`, { eventData: item })}
            >
              <View style={styles.badge}>
                <ZorbelcText style={styles.letter}>Q</ZorbelcText>
              </View>
              <ZorbelcText numberOfLines={1} style={styles.question}>
                {t(item.name ?? '')}
              </ZorbelcText>
              <Arrow size={pm(15)} color={colors.textMuted} />
            </ZorbelcView>
            {item.show && (
              <DisplayRichtext
                value={t(item.answer ?? '')}
                contentWidth={pm(258)}
                fontSize={pm(12)}
                style={styles.answer}
              />
            )}
          </View>
        );
      })}
    </Card>
  );
}

/**
 * The badge is a circle because its radius of 8 is half of its side of 16. The question takes the
 * width left between badge and arrow, which keeps the arrows in line at the right edge.
 */
const stylesFor = makeStyles((pm) => ({
  heading: { ...font.title(pm), textAlign: 'center' },
  underline: {
    alignSelf: 'center',
    width: pm(24),
    height: pm(2.5),
    marginTop: pm(2),
    marginBottom: pm(gap.md),
    borderRadius: pm(2),
    backgroundColor: colors.accent,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), height: pm(38) },
  badge: {
    width: pm(16),
    height: pm(16),
    borderRadius: pm(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
  letter: { ...font.tiny(pm, colors.white), fontWeight: 'bold' },
  question: { ...font.small(pm), flex: 1 },
  answer: {
    paddingHorizontal: pm(gap.sm),
    // The last paragraph brings the room below it.
    paddingTop: pm(6),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: pm(radius.small),
    overflow: 'hidden',
  },
}));
