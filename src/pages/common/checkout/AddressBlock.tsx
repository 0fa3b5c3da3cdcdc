/*
 * Draws the head of the checkout that tells where the goods go: a prompt while the state holds no
 * address, otherwise the address in a card with a striped edge below it. Either way a tap asks for
 * selectAddress, which opens the address list.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import MapPin from 'lucide-react-native/icons/map-pin';
import { View } from 'react-native';
import Svg, { Line as Dashes } from 'react-native-svg';
import { colors, gap } from '../../../runtime/looks';
import { AddressLines } from '../addresses/AddressLines';
import { Card, MenuRow } from '../views';
import type { CheckoutProps } from './checkout.store';

/** The edge of an airmail envelope. */
const stripes = [
  { stroke: '#f58b8b', strokeDashoffset: 0 },
  { stroke: '#85aef5', strokeDashoffset: 24 },
];

export function AddressBlock({ state: { addressbook }, on, pm }: CheckoutProps) {
  if (!addressbook) {
    return (
      <Card margin={0} top={0} padding={gap.xl} style={{ paddingVertical: pm(gap.sm) }}>
        <MenuRow caption="选择收货地址" icon={MapPin} onClick={on('View7:onClick:selectAddress:')} />
      </Card>
    );
  }
  // Both stripes share a dash of 16 and a gap of 32, a period of 48 units. The offset of 24 shifts
  // the blue one by half of it: red covers 0 to 16, blue 24 to 40, with white between. Dropping
  // the aspect ratio lets the 320 units stretch to the width there is.
  return (
    <>
      <Card
        margin={0}
        top={0}
        padding={gap.xl}
        style={{ flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) }}
        onClick={on('View2:onClick:selectAddress:')}
      >
        <View style={{ flex: 1 }}>
          <AddressLines {...addressbook.data} />
        </View>
        <ChevronRight size={pm(13)} color={colors.textMuted} />
      </Card>
      <Svg
        width="100%"
        height={pm(3)}
        viewBox="0 0 320 3"
        preserveAspectRatio="none"
        style={{ backgroundColor: colors.white }}
      >
        {stripes.map((stripe) => (
          <Dashes
            key={stripe.stroke}
            x1={0}
            y1={1.5}
            x2={320}
            y2={1.5}
            strokeWidth={3}
            strokeDasharray="16 32"
            {...stripe}
          />
        ))}
      </Svg>
    </>
  );
}
