/*
 * Draws one record of a staff list as a card: number and sale state on top, picture and texts in
 * the middle, date and buttons at the foot. The buttons hand the whole row to the list's store
 * through `on`, and the store takes from it the `id` or `uuid` it needs. The list uses
 * `CARD_HEIGHT` as its row height, so the card must fill exactly that much whatever the record
 * holds.
 */
import Picture from 'lucide-react-native/icons/image';
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { DisplayDate, Image, ZorbelcText } from '../../../runtime/views';
import { Button } from '../../common/views';
import type { AdminListProps, ListedRecord } from './adminList.store';

/** In design pixels, with the room above the card. */
export const CARD_HEIGHT = 160;

/**
 * `as const` keeps values such as 'plain' as literal types, where a plain object would widen them
 * to string.
 */
const button = { kind: 'plain', size: 'small', width: 50, height: 24, fontSize: 11 } as const;

interface RecordCardProps extends Pick<AdminListProps, 'on'> {
  row: ListedRecord;
  hasPreview: boolean;
}

/**
 * The preview button needs both a kind that has a preview page and a record on sale. The other two
 * buttons are drawn for every record.
 */
export function RecordCard({ row, hasPreview, on }: RecordCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The fields may be missing. Without `is_onsale` the record counts as not on sale, without an
  // image an icon takes its place, and without an order its line is left out. An order of 0 is
  // still shown, because only null and undefined are ruled out.
  const { name, image, order, is_onsale: isOnSale } = row.data;
  // The store's row actions read the record from `context.eventData`, so it has to travel under
  // this name.
  const eventData = { eventData: row };
  return (
    <View style={styles.card}>
      <View style={[styles.band, styles.head]}>
        <ZorbelcText style={styles.number}>{`${t('编号')} ${row.id}`}</ZorbelcText>
        <ZorbelcText style={isOnSale ? styles.onSale : styles.offSale}>{t(isOnSale ? '已上架' : '未上架')}</ZorbelcText>
      </View>
      <View style={styles.body}>
        <View style={styles.picture}>
          {image ? (
            <Image source={qiniu(image, 'e,120,120')} style={StyleSheet.absoluteFill} />
          ) : (
            <Picture size={pm(22)} color={colors.disabled} strokeWidth={1.5} />
          )}
        </View>
        <View style={styles.texts}>
          <ZorbelcText numberOfLines={2} style={styles.name}>
            {t(name ?? '')}
          </ZorbelcText>
          {order != null && <ZorbelcText numberOfLines={1} style={styles.note}>{`${t('顺序')}: ${order}`}</ZorbelcText>}
        </View>
      </View>
      <View style={[styles.band, styles.foot]}>
        <DisplayDate value={row.created} format="datetime" numberOfLines={1} style={[styles.note, styles.date]} />
        {hasPreview && isOnSale ? (
          <Button caption="预览" {...button} onClick={on('NativeButton2:onClick:previewItem:', eventData)} />
        ) : null}
        <Button caption="编辑" {...button} onClick={on('NativeButton4:onClick:clickItem:', eventData)} />
        <Button caption="删除" {...button} onClick={on('NativeButton3:onClick:deleteItem:', eventData)} />
      </View>
    </View>
  );
}

/**
 * Height and top margin add up to `CARD_HEIGHT`: if `gap.md` were 10, the card would be 150 high
 * with 10 above it. Head and foot take 32 and 40, which would leave 78 to the body for its picture
 * of 60. The line limits on the name and the order keep long texts from outgrowing the body.
 */
const stylesFor = makeStyles((pm) => ({
  card: {
    height: pm(CARD_HEIGHT - gap.md),
    marginTop: pm(gap.md),
    marginHorizontal: pm(gap.md),
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(radius.small),
    backgroundColor: colors.white,
  },
  band: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), borderColor: colors.divider },
  head: { height: pm(32), borderBottomWidth: pm(0.5) },
  foot: { height: pm(40), borderTopWidth: pm(0.5) },
  number: { ...font.caption(pm), flex: 1 },
  onSale: font.caption(pm, colors.skyBlue),
  offSale: font.caption(pm, colors.red),
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: pm(gap.md) },
  picture: {
    width: pm(60),
    height: pm(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(radius.small),
    backgroundColor: colors.placeholder,
    overflow: 'hidden',
  },
  texts: { flex: 1, maxWidth: pm(200), gap: pm(gap.xs) },
  name: { ...font.caption(pm), fontWeight: '500' },
  note: font.caption(pm, colors.textSecondary),
  date: { flex: 1 },
}));
