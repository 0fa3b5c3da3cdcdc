/*
 * Shows the parcel of an order with its carrier, number and trace. The trace is folded to its
 * first entry or shown in full, and the choice belongs to the caller: the button only calls
 * `onToggle`, and a new `isUnfolded` changes both the entries and the button. Without a trace a
 * short notice takes the place of the timeline and its button.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Truck from 'lucide-react-native/icons/truck';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcText } from '../../../../runtime/views';
import type { TraceEntry } from '../../../../widgets/LogisticsTrace';
import { TemplateText } from '../../../../widgets/TemplateText';
import { Button, Card, Divider } from '../../views';
import type { ParcelData } from '../orderRecords';
import { CopyRow } from './CopyRow';
import type { OnCopy, OrderDetailLook } from './OrderDetailLook';

/**
 * Draws the entries as given, without sorting. The first is styled as the newest, so the list must
 * arrive with the latest entry in front.
 */
function Timeline({ entries }: { entries: TraceEntry[] }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Two entries may have the same time, so their places tell them apart.
  return entries.map(({ AcceptTime, AcceptStation = '' }, index) => {
    // The first entry has strong text and a red node, and the others are muted.
    const color = index === 0 ? colors.textStrong : colors.textMuted;
    return (
      <View key={index} style={styles.entry}>
        <View style={styles.rail}>
          {index < entries.length - 1 && <View style={styles.line} />}
          <View style={[styles.node, index === 0 && styles.newestNode]} />
        </View>
        <View style={styles.texts}>
          <ZorbelcText style={font.caption(pm, color)}>{AcceptTime}</ZorbelcText>
          <ZorbelcText style={font.small(pm, color)}>{t(AcceptStation)}</ZorbelcText>
        </View>
      </View>
    );
  });
}

interface ParcelCardProps {
  parcel: ParcelData;
  look: OrderDetailLook;
  /**
   * Kept outside the card; folded, only `trace[0]` goes to the timeline, which then draws no
   * connecting line because its single entry is also its last.
   */
  isUnfolded: boolean;
  onToggle: () => void;
  onCopy: OnCopy;
}

export function ParcelCard({ parcel, look, isUnfolded, onToggle, onCopy }: ParcelCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // A parcel without trace data is treated like one with an empty trace.
  const trace = parcel.trace_data?.trace ?? [];
  // Caption and icon name what the press will do, not the present state.
  const toggle = isUnfolded ? { caption: '收起', icon: ChevronUp } : { caption: '展开全部', icon: ChevronDown };
  return (
    <Card>
      <CopyRow icon={Truck} copyBy={look.copyBy} onCopy={() => onCopy(look.copyParcel(parcel))}>
        <TemplateText
          template="${t1} ${t2}"
          t1={parcel.express_uuid__toone?.data?.name}
          t2={parcel.express_no}
          textStyle={font.bodyBold(pm)}
        />
      </CopyRow>
      <Divider room={gap.md} />
      {trace.length > 0 ? (
        <>
          <Timeline entries={isUnfolded ? trace : trace.slice(0, 1)} />
          <Button
            {...toggle}
            kind="text"
            size="small"
            height={18}
            fontSize={11}
            color={colors.textMuted}
            onClick={onToggle}
          />
        </>
      ) : (
        <ZorbelcText style={styles.none}>{t('暂无物流轨迹')}</ZorbelcText>
      )}
    </Card>
  );
}

/**
 * The rail stretches to the height of its entry, including the bottom padding of `texts`. A node's
 * centre lies at 5 + 7 / 2 = 8.5, so a line from 8 below the top to 8 beyond the bottom runs from
 * about one node's centre to the next. Changing the node's size or margin means changing `line`
 * too.
 */
const stylesFor = makeStyles((pm) => ({
  entry: { flexDirection: 'row', gap: pm(gap.sm) },
  rail: { width: pm(16), alignItems: 'center' },
  line: { position: 'absolute', top: pm(8), bottom: pm(-8), width: 1, backgroundColor: colors.divider },
  node: { width: pm(7), height: pm(7), marginTop: pm(5), borderRadius: pm(4), backgroundColor: colors.disabled },
  newestNode: { backgroundColor: colors.red },
  texts: { flex: 1, paddingBottom: pm(gap.sm) },
  none: { ...font.small(pm, colors.textMuted), textAlign: 'center' },
}));
