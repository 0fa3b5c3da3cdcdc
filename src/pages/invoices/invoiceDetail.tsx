/*
 * Draws one invoice: a banner with its state, a card with the progress steps and main facts, and,
 * where they apply, cards for the issued files and the order. The screen takes `item` from the
 * state and hands it to each card along with its own props; while it is null no card is drawn.
 * Taps go through `on` to the store's actions.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Clock from 'lucide-react-native/icons/clock';
import FileText from 'lucide-react-native/icons/file-text';
import SquarePen from 'lucide-react-native/icons/square-pen';
import { View } from 'react-native';
import { own } from '../../config/own';
import { definePage, type Styled } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles, redGradient, type Icon } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { Banner } from '../common/account';
import { BottomBar, Button, Card, Page, ValueRow } from '../common/views';
import { invoiceLook, type Invoice, type InvoiceState } from './invoice';
import { invoiceDetailStore, type InvoiceDetailProps } from './invoiceDetail.store';
import { StepBar } from './StepBar';

type Props = InvoiceDetailProps & Styled<typeof createStyles>;
/**
 * The item is required here, so the cards need no null check; the screen makes it once for all of
 * them.
 */
type PartProps = Props & { item: Invoice };

/**
 * `active` is a position in `texts`, counted from 0: `apply` gives 1, which is 开票中. `success` and
 * `refuse` both stand at the last step, 2, and differ in its text alone.
 */
const progress: Record<InvoiceState, { texts: string[]; active: number }> = {
  toopen: { texts: ['待申请', '开票中', '开票完成'], active: 0 },
  apply: { texts: ['已申请', '开票中', '开票完成'], active: 1 },
  success: { texts: ['已申请', '已开票', '开票完成'], active: 2 },
  refuse: { texts: ['已申请', '已开票', '拒绝开票'], active: 2 },
};

/**
 * Keyed by the caption the record brings in `_state_display`, not by the state's id, so a caption
 * worded differently gets no icon.
 */
const iconsByCaption: Partial<Record<string, Icon>> = { 待申请: SquarePen, 开票中: Clock, 开票完成: CircleCheck };

const orderStates: Partial<Record<string, string>> = {
  topay: '待付款',
  tosend: '待发货',
  send: '已发货',
  success: '已完成',
};

/**
 * The negative side margin of `steps` offsets the `padding={gap.lg}` of the card around them, so
 * the two have to change together.
 */
const createStyles = makeStyles((pm) => ({
  banner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: pm(6) },
  steps: { marginHorizontal: pm(-gap.lg), marginBottom: pm(gap.xs) },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.sm),
    paddingVertical: pm(gap.sm),
    borderBottomWidth: pm(0.5),
    borderBottomColor: colors.divider,
  },
  fileName: { ...font.small(pm), flex: 1 },
}));

function StateBanner({ item, styles, t, pm }: PartProps) {
  const caption = item.data._state_display ?? '';
  // The own-key test keeps a caption such as `constructor` from finding an inherited property,
  // which would then be rendered as a component.
  const Picture = Object.hasOwn(iconsByCaption, caption) ? iconsByCaption[caption] : undefined;
  return (
    <Banner tones={redGradient} height={100} style={styles.banner}>
      {Picture && <Picture size={pm(18)} color={colors.white} />}
      <ZorbelcText style={font.heading(pm, colors.white)}>{t(caption)}</ZorbelcText>
    </Banner>
  );
}

function RecordCard({ item: { created, data }, styles, t }: PartProps) {
  // A state without an entry gives a step bar with no texts and -1 as its active step.
  const { texts = [], active = -1 } = own(progress, data.state) ?? {};
  const title = data.receipt_data?.data;
  const titleRows = [
    { caption: '抬头名称', value: title?.name },
    { caption: '联系方式', value: title?.mobile },
  ];
  // The two title rows are left out while the invoice is `toopen`. In other states they stay even
  // when `receipt_data` is missing, with an undefined value. The captions also serve as React keys
  // below, so they must differ from each other.
  const rows = [
    { caption: '发票内容', value: '商品明细' },
    { caption: '发票名称', value: data.name },
    ...(data.state === 'toopen' ? [] : titleRows),
    { caption: '下单时间', value: created && dateformat(created, 'datetime') },
  ];
  return (
    <Card top={-15} padding={gap.lg}>
      <View style={styles.steps}>
        <StepBar
          steps={texts.map((text) => ({ text: t(text), desc: '' }))}
          active={active}
          acolor={colors.red}
          ncolor={colors.textSecondary}
          fontSize={12}
          descFontSize={10}
          width={80}
          height={40}
        />
      </View>
      {rows.map((row) => (
        <ValueRow key={row.caption} {...row} captionWidth={56} lines={1} />
      ))}
    </Card>
  );
}

/**
 * With null `receipt_files` the card shows its heading and no rows.
 */
function FilesCard({ item, styles, on, t, pm }: PartProps) {
  return (
    <Card title="已开发票">
      {item.data.receipt_files?.map((file) => (
        <View key={file.id} style={styles.file}>
          <FileText size={pm(26)} color={colors.red} strokeWidth={1.4} />
          <ZorbelcText numberOfLines={1} style={styles.fileName}>
            {t(file.name ?? '')}
          </ZorbelcText>
          <Button
            caption="下载"
            kind="outlined"
            size="small"
            onClick={on('View43:onClick:download:', { eventData: file })}
          />
        </View>
      ))}
    </Card>
  );
}

/**
 * The card can be tapped only if the invoice has an `order_uuid`, which is what `orderdetail`
 * needs. A state missing from `orderStates` reads 已关闭, so `tosend` gives 待发货 and an unlisted one
 * 已关闭. If the related record has no data, `order &&` leaves the value undefined instead of calling
 * the order closed.
 */
function OrderCard({ item, on }: PartProps) {
  const order = item.data.order_uuid__toone?.data;
  return (
    <Card title="订单信息" onClick={item.data.order_uuid ? on('View53:onClick:orderdetail:') : undefined}>
      <ValueRow caption="订单状态" value={order && (own(orderStates, order.state) ?? '已关闭')} captionWidth={56} />
      <ValueRow caption="订单编号" value={order?.order_id} captionWidth={56} />
    </Card>
  );
}

/**
 * The dark theme and red header go with the red banner, so they wait for the item; until then the
 * header has the colour of the page. The return button does not depend on the item, whereas the
 * apply button needs one that is `toopen`.
 */
function InvoiceDetailScreen(props: Props) {
  const { state, on } = props;
  const { item } = state;
  return (
    <Page
      title="发票记录详细"
      {...invoiceLook}
      theme={item ? 'dark' : 'default'}
      headerColor={item ? colors.red : colors.page}
      header={{ hiddenHeader: true }}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        <BottomBar edge="shadow" height={45}>
          {item?.data.state === 'toopen' && (
            <Button caption="申请开票" size="small" width={70} onClick={on('View41:onClick:gotoApply:')} />
          )}
          <Button caption="返回" kind="plain" size="small" width={70} onClick={on('View48:onClick:back:')} />
        </BottomBar>
      }
    >
      {item && (
        <>
          <StateBanner item={item} {...props} />
          <RecordCard item={item} {...props} />
          {item.data.state === 'success' && <FilesCard item={item} {...props} />}
          {item.data.order_uuid__toone && <OrderCard item={item} {...props} />}
        </>
      )}
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpiao_itemdetail',
  title: '发票记录详细',
  workflowStoreOptionsFactory: invoiceDetailStore,
  createStyles,
  Layout: InvoiceDetailScreen,
});
