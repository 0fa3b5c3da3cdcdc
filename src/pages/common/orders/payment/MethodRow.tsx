/*
 * Draws one payment method as a radio row, and under a chosen combined method the parts it is made
 * up of. Which method is chosen is the parent's decision: the row reports a tap and shows
 * `isChosen` as it is given. Method and parts share the same icon logic and row style.
 */
import { View } from 'react-native';
import { priceformat, qiniu } from '../../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { Image, ZorbelcText, ZorbelcView } from '../../../../runtime/views';
import { Amount, Line, Tick } from '../../views';
import { Panel } from '../Panel';
import type { PaymentMethodData } from './paymentMethods';

/** What the backend holds for a method without a picture. */
const NO_IMAGE = 'placeholder/600x300/DDD/000/default/';

/**
 * Draws nothing for a missing picture or the backend's placeholder, so the name moves up to the
 * left edge. The comparison needs the raw value, before `qiniu` turns it into an address.
 */
function MethodIcon({ image }: { image?: string }) {
  const styles = stylesFor(usePage().pm);
  return image && image !== NO_IMAGE ? <Image src={qiniu(image, 'e,50,50')} style={styles.icon} /> : null;
}

interface MethodRowProps {
  method: PaymentMethodData;
  isChosen: boolean;
  /** In fen. */
  balance: number;
  onClick: () => void;
}

/**
 * The balance is passed to each row but shown only for the code 'MONEY'. The parts need both a
 * choice and a `composeList`, so plain methods never open a panel. Parts are keyed by their code,
 * which must therefore differ within one method.
 */
export function MethodRow({ method: { code, name, image, composeList }, isChosen, balance, onClick }: MethodRowProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <>
      <ZorbelcView viewStyle={styles.row} accessibilityRole="radio" aria-checked={isChosen} onClick={onClick}>
        <MethodIcon image={image} />
        <Line text={name} style={styles.name} />
        {code === 'MONEY' && (
          <ZorbelcText style={styles.balance}>{t('当前余额：') + priceformat(balance, 'int')}</ZorbelcText>
        )}
        <Tick isChecked={isChosen} size={22} />
      </ZorbelcView>
      {isChosen && composeList && (
        <Panel>
          {composeList.map((part) => (
            <View key={part.code} style={[styles.row, styles.part]}>
              <MethodIcon image={part.image} />
              <Line text={part.name} style={styles.partName} />
              <Amount value={part.price} fontSize={12} />
            </View>
          ))}
        </Panel>
      )}
    </>
  );
}

/**
 * `part` is applied after `row` and lowers its least height from 42 to 30, so parts sit closer
 * together than methods.
 */
const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), minHeight: pm(42) },
  icon: { width: pm(18), height: pm(18) },
  name: { ...font.bodyBold(pm), flex: 1 },
  balance: font.caption(pm, colors.green),
  part: { minHeight: pm(30) },
  partName: { ...font.small(pm, colors.textStrong), flex: 1 },
}));
