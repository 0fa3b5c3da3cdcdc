/*
 * Shows the delivery address of an order, with name and mobile on one line and the address below.
 * What a copy contains is decided by `look.copyAddress`, not by the text on screen, so the two can
 * differ between kinds of order.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import { colors, font } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcText } from '../../../../runtime/views';
import { TemplateText } from '../../../../widgets/TemplateText';
import { Card } from '../../views';
import type { OrderAddress } from '../orderRecords';
import { CopyRow } from './CopyRow';
import type { OnCopy, OrderDetailLook } from './OrderDetailLook';

export function AddressCard({
  address,
  look,
  onCopy,
}: {
  /**
   * May be an empty object, which the detail screen passes when the address has no data. That is
   * why the mobile falls back to "": in a template literal it would otherwise print as
   * "undefined".
   */
  address: OrderAddress;
  look: OrderDetailLook;
  onCopy: OnCopy;
}) {
  const { pm } = usePage();
  return (
    <Card>
      <CopyRow icon={MapPin} copyBy={look.copyBy} onCopy={() => onCopy(look.copyAddress(address))}>
        <ZorbelcText numberOfLines={1} style={font.body(pm, colors.textSecondary)}>
          <ZorbelcText style={font.bodyBold(pm)}>{address.name}</ZorbelcText>
          {`  ${address.mobile ?? ''}`}
        </ZorbelcText>
        <TemplateText
          template="${t1}${t2}"
          t1={address.address}
          t2={address.detail}
          textStyle={font.caption(pm, colors.textMuted)}
        />
      </CopyRow>
    </Card>
  );
}
