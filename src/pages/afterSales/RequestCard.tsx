/*
 * Shows one after-sales request with its number, state, type, time and reason, plus the shop's
 * answer and the pictures if there are any. Below them come up to two next steps, each under its
 * own condition: entering the return parcel when awaitsReturn holds for the page's state, and
 * applying when the refund carries _can_apply. The card keeps no state of its own; taps go through
 * on to the page's store.
 */
import PackageOpen from 'lucide-react-native/icons/package-open';
import { View } from 'react-native';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { GoodsPicture } from '../common/orders/GoodsPicture';
import { Panel } from '../common/orders/Panel';
import { StateBadge } from '../common/orders/StateBadge';
import { Button, type ButtonProps, Card, Divider, ValueRow } from '../common/views';
import { awaitsReturn, type RefundDetailProps } from './refundDetail.store';
import type { Refund } from './refundRecords';

/**
 * Shared by the rows for type, time and reason, so that their values start at the same place.
 */
const CAPTION_WIDTH = 56;

/**
 * The refund comes as a prop of its own and is present here by type. The page's state is still
 * needed, because awaitsReturn works on that and not on the refund alone.
 */
export function RequestCard({
  refund: { id, created, data, _can_apply },
  state,
  on,
  t,
  pm,
}: RefundDetailProps & { refund: Refund }) {
  const styles = stylesFor(pm);
  // Without images the caption row is dropped along with the tiles. The test below compares with 0
  // because a bare length of 0 would itself be rendered, and React Native does not allow a number
  // outside a text element.
  const images = data.images ?? [];
  return (
    <Card title={t('申请编号：') + (id ?? '')} titleSize={13} after={<StateBadge caption={data._state_display} />}>
      {data.response_description ? (
        <Panel>
          <ZorbelcText style={styles.answer}>{t('客服回复：') + t(data.response_description)}</ZorbelcText>
        </Panel>
      ) : null}
      <ValueRow caption="申请类型" value={data._type_display} captionWidth={CAPTION_WIDTH} />
      <ValueRow caption="申请时间" value={dateformat(created)} captionWidth={CAPTION_WIDTH} />
      <ValueRow caption="申请理由" value={data.request_description} captionWidth={CAPTION_WIDTH} />
      {images.length > 0 && (
        <>
          <ValueRow caption="申请图片" />
          <View style={styles.pictures}>
            {images.map((image, index) => (
              <ZorbelcView
                key={index}
                accessibilityLabel={`${t('查看大图')} ${index + 1}/${images.length}`}
                onClick={on('View1:onClick:previewImage:', { eventData: image })}
              >
                <GoodsPicture image={image.value} mode="e,300,300" size={80} />
              </ZorbelcView>
            ))}
          </View>
        </>
      )}
      {awaitsReturn(state) && (
        <NextStep caption="去填写物流信息" icon={PackageOpen} onClick={on('View2:onClick:gotoRefunddelivery:')} />
      )}
      {_can_apply && <NextStep caption="申请售后" onClick={on('Button:onClick:applyInstead:')} />}
    </Card>
  );
}

/**
 * Brings its own divider, so a step that does not apply leaves no line behind. The looks come
 * after the spread and therefore win over anything in button.
 */
function NextStep(button: Pick<ButtonProps, 'caption' | 'icon' | 'onClick'>) {
  return (
    <>
      <Divider room={gap.md} />
      <Button {...button} color={colors.accentTint} textColor={colors.accent} height={34} fontSize={13} />
    </>
  );
}

const stylesFor = makeStyles((pm) => ({
  answer: { ...font.small(pm, colors.textStrong), paddingVertical: pm(3) },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.sm), marginTop: pm(3) },
}));
