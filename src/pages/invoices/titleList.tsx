/*
 * Draws the saved invoice titles as cards under a fixed notice, with a button for adding one at
 * the bottom. It serves both as a plain list and as a picker: the mode changes the heading here,
 * while the store decides what a tap on a card does. Each card sends its own title as `eventData`,
 * so the store needs no lookup.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import SquarePen from 'lucide-react-native/icons/square-pen';
import Trash from 'lucide-react-native/icons/trash';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, redGradient } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { InvoiceTitle } from '../common/invoices/title';
import { BottomBar, Button, Card, IconButton, Page, PagedList } from '../common/views';
import { invoiceLook } from './invoice';
import { titleListStore, type TitleListProps } from './titleList.store';

type Props = TitleListProps & Styled<typeof createStyles>;

/**
 * `flex: 1` on `warning` makes the text wrap beside its icon; React Native would otherwise let a
 * long text run past the row. On `lines` it gives the text the width that the two icon buttons
 * leave.
 */
const createStyles = makeStyles((pm) => ({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.xs),
    paddingVertical: pm(gap.sm),
    paddingHorizontal: pm(gap.md),
    backgroundColor: colors.accentTint,
  },
  warning: { ...font.tiny(pm, colors.accent), flex: 1 },
  row: { flexDirection: 'row', paddingRight: pm(2) },
  lines: { flex: 1, gap: pm(3), padding: pm(gap.lg) },
}));

/**
 * The tap area covers the text lines alone, and the icon buttons stand beside it, so a tap on
 * delete does not open the title as well. The code line is hidden for `person` only; a title with
 * no type still shows it.
 */
function TitleCard({ title, styles, on, t, pm }: Omit<Props, 'state'> & { title: InvoiceTitle }) {
  const { type, _type_display, name, code } = title.data;
  const event = { eventData: title };
  return (
    <Card padding={0}>
      <View style={styles.row}>
        <ZorbelcView style={styles.lines} onClick={on('Card:onClick:clickItem:', event)}>
          <ZorbelcText style={font.bodyBold(pm)}>{t(`普通发票 - ${_type_display ?? ''}`)}</ZorbelcText>
          <ZorbelcText style={font.small(pm, colors.textSoft)}>{t(name ?? '')}</ZorbelcText>
          {type !== 'person' && <ZorbelcText style={font.caption(pm, colors.textMuted)}>{t(code ?? '')}</ZorbelcText>}
        </ZorbelcView>
        <IconButton icon={SquarePen} label="编辑" onClick={on('Edit:onClick:updateInvoice:', event)} />
        <IconButton icon={Trash} label="删除" onClick={on('Delete:onClick:handleDelete:', event)} />
      </View>
    </Card>
  );
}

/**
 * `state` is split off so that the remaining props can be spread into each card, which draws from
 * its title and not from the page's state.
 */
function TitleListScreen({ state, ...props }: Props) {
  const { styles, on, t, pm } = props;
  // `scrolls={false}` leaves the scrolling to `PagedList`, whose pull and end events drive the
  // loading.
  return (
    <Page
      title={state.mode === 'select' ? '选择发票' : '我的发票'}
      {...invoiceLook}
      scrolls={false}
      top={
        <View style={styles.notice}>
          <CircleAlert size={pm(12)} color={colors.accent} />
          <ZorbelcText numberOfLines={2} style={styles.warning}>
            {t('抬头信息仅用于开具发票，请勿用于转账等其他用途 谨防受骗!')}
          </ZorbelcText>
        </View>
      }
      bottom={
        <BottomBar>
          <Button caption="新增发票抬头" color={redGradient} height={34} onClick={on('Create:onClick:handleCreate:')} />
        </BottomBar>
      }
    >
      <PagedList
        list={state}
        rowHeight={62}
        renderItem={({ item }) => <TitleCard title={item} {...props} />}
        empty="暂无发票"
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

/**
 * The title given here is fixed, while the one passed to `Page` follows the mode.
 */
export default definePage({
  slug: 'app_usedcar-qorpiao_receiptlist',
  title: '我的发票',
  workflowStoreOptionsFactory: titleListStore,
  createStyles,
  Layout: TitleListScreen,
});
