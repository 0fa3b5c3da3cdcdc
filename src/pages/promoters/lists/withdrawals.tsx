/*
 * Lists a promoter's withdrawal requests under tabs for their states, one card per request. The
 * page binds the shared per-state store to the withdrawal method, and a chosen tab becomes the
 * filter of the next request. The cards print the captions that come with the record; the raw
 * state serves only to give a refusal its own look.
 */
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { dateformat } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';
import { StateBadge } from '../../common/orders/StateBadge';
import { AccentTabs, Amount, Card, Line } from '../../common/views';
import type { Withdrawal } from '../withdrawal/withdrawal';
import { ListPage } from './ListPage';
import { Spread } from './Spread';
import { stateListStore } from './stateList.store';

/**
 * The ids other than `default` are the values sent as `data__state`. The names label the tabs
 * only, since a card takes its caption from `_state_display`.
 */
const tabs = [
  { id: 'default', name: '全部' },
  { id: 'open', name: '处理中' },
  { id: 'done', name: '已处理' },
  { id: 'closed', name: '已拒绝' },
];

/**
 * A missing remark leaves its label with nothing after it, while a missing reply drops the whole
 * line. The reply goes through `t`, but the user's own remark is printed as it was typed.
 */
function WithdrawalCard({ withdrawal: { id, created, data } }: { withdrawal: Withdrawal }) {
  const { pm, t } = usePage();
  // `stylesFor` is a constant declared at the end of the module. Using it here works because the
  // card renders only after the module has run to its end.
  const styles = stylesFor(pm);
  return (
    <Card>
      <Spread>
        <Line text={`${t('提现ID：')}${id}`} style={font.small(pm)} />
        {data.state === 'closed' ? (
          <Line text={data._state_display} lines={2} style={styles.refused} />
        ) : (
          <StateBadge caption={data._state_display} />
        )}
      </Spread>
      <View style={styles.request}>
        <Spread>
          <Line text={data._withdraw_type_display} style={font.body(pm)} />
          <Amount value={data.money} color={colors.text} isBold />
        </Spread>
        <ZorbelcText style={styles.remark}>{`${t('申请说明：')}${data.remark ?? ''}`}</ZorbelcText>
        {data.response_remark ? (
          <ZorbelcText style={styles.remark}>{`${t('商家回复：')}${t(data.response_remark)}`}</ZorbelcText>
        ) : null}
      </View>
      <Line
        text={`${t('申请时间：')}${dateformat(created ?? '', 'datetime')}`}
        style={font.caption(pm, colors.textMuted)}
      />
    </Card>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpsp_withdrawlist',
  title: '提现记录',
  workflowStoreOptionsFactory: stateListStore<Withdrawal>('qorpsp_withdraw_user.list'),
  Layout: ({ state, on }) => (
    <ListPage
      title="提现记录"
      state={state}
      on={on}
      top={<AccentTabs tabs={tabs} value={state.activeTab} onChange={on('Tabs:input:refresh:activeTab')} />}
      rowHeight={153}
      renderItem={({ item }) => <WithdrawalCard withdrawal={item} />}
    />
  ),
});

/**
 * The radius of 9 in `refused` is half its line height of 18, which rounds a single line into a
 * pill with one square corner. The line height stands after the spread font so that it wins over
 * any value from there.
 */
const stylesFor = makeStyles((pm) => ({
  request: {
    gap: pm(gap.xs),
    marginVertical: pm(gap.sm),
    padding: pm(gap.md),
    borderRadius: pm(radius.small),
    backgroundColor: colors.pageLight,
  },
  refused: {
    ...font.tiny(pm, colors.textSecondary),
    lineHeight: pm(18),
    paddingHorizontal: pm(gap.sm),
    borderRadius: pm(9),
    borderTopRightRadius: 0,
    backgroundColor: colors.border,
  },
  remark: font.caption(pm, colors.textSecondary),
}));
