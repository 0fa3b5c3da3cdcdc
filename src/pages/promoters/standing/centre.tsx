/*
 * Lays out the promoter centre: a strip of figures, a notice of commission that is still to be
 * paid out, a grid of tools and an explanation. Its state comes from centreStore, whose loads may
 * end in any order, so the components here cope with a siteuser or summary that is still null.
 * Taps on figures and tools go through on to the store's goToHref.
 */
import Bell from 'lucide-react-native/icons/bell';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus';
import UsersRound from 'lucide-react-native/icons/users-round';
import Wallet from 'lucide-react-native/icons/wallet';
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { priceformat } from '../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import type { PageName } from '../../../runtime/pageNames';
import { phrase } from '../../../runtime/phrase';
import { LinearGradientView, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { entry, EntryTiles } from '../../common/account';
import { Card, Line } from '../../common/views';
import { NoteCard } from '../NoteCard';
import { centreStore, type CentreProps } from './centre.store';
import { StandingPage } from './StandingPage';

/**
 * In the four columns of the grid these entries take one full row and three places of the next.
 */
const tools = [
  entry('查看订单', ReceiptText, 'qorpsp_order'),
  entry('查看客户', UsersRound, 'qorpsp_user'),
  entry('邀请好友', UserRoundPlus, 'qorpsp_share'),
  entry('通知中心', Bell, 'qoruser_message'),
  entry('查看流水', Wallet, 'qorcharge_walletitem'),
  entry('我要提现', HandCoins, 'qorpsp_withdraw'),
  entry('提现记录', ClipboardList, 'qorpsp_withdrawlist'),
];
/**
 * The extra entry fills the second row. Both lists are built once, when the module loads, so a
 * render just picks one of them.
 */
const toolsWithGoods = [...tools, entry('推广商品', ShoppingBag, 'qorprod_psplist')];

const EXPLANATION =
  '下级或者下级的下级用户提交订单您立刻能查看订单，等待订单支付完成并确认订单为已完成状态，根据佣金到账时间自动发放佣金，可以在订单列表查看已发货和已完成订单的到账时间';

const pendingTones = ['#FDD1A0', '#FFFCDD'] as const;

function Figures({ state: { siteuser, summary }, on, pm }: CentreProps) {
  const styles = stylesFor(pm);
  // The first two values come from siteuser and the other two from summary, so nothing is listed
  // until both are there; the white strip is drawn empty meanwhile. An entry without a page, such
  // as 累计收益, gets no click handler. A value that is null or undefined is drawn as a space, which
  // keeps the caption in its place.
  const figures: { caption: string; value?: string | number; page?: PageName }[] =
    siteuser && summary
      ? [
          { caption: '累计收益', value: priceformat(siteuser.pshop_total_money, 'int') },
          { caption: '余 额', value: priceformat(siteuser.pshop_money, 'int'), page: 'qorcharge_walletitem' },
          { caption: '订 单', value: summary.order_count, page: 'qorpsp_order' },
          { caption: '客 户', value: summary.user_count, page: 'qorpsp_user' },
        ]
      : [];
  return (
    <View style={styles.figures}>
      {figures.map(({ caption, value, page }) => (
        <ZorbelcView
          key={caption}
          viewStyle={styles.figure}
          onClick={page && on('Figure:onClick:goToHref:', { eventData: page })}
        >
          <ZorbelcText numberOfLines={1} style={font.bodyBold(pm, colors.black)}>
            {value ?? ' '}
          </ZorbelcText>
          <Line text={caption} style={font.caption(pm, colors.textMuted)} />
        </ZorbelcView>
      ))}
    </View>
  );
}

function Centre(props: CentreProps) {
  const { state, on, pm, t } = props;
  // It is undefined until the summary has loaded, and then the strip is left out, as it is for 0.
  // The amount counts hundredths of a yuan: 1250 is put into the phrase as 12.5.
  const pending = state.summary?.unpay_money;
  return (
    <StandingPage state={state} on={on} title="首页" isHeadless shownWhen="正常运行">
      <Figures {...props} />
      {pending ? (
        <LinearGradientView
          colors={pendingTones}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={stylesFor(pm).pending}
        >
          <ZorbelcText numberOfLines={1} style={font.small(pm, colors.textSecondary)}>
            {phrase(t, '有${t1}元佣金未发放，订单未完成', pending / 100)}
          </ZorbelcText>
        </LinearGradientView>
      ) : null}
      <Card title="分销工具" titleGap={0}>
        <EntryTiles
          entries={state.qormods.qorprod ? toolsWithGoods : tools}
          bind={({ link }) => on('Tool:onClick:goToHref:', link)}
          columns={4}
          color={colors.red}
        />
      </Card>
      <NoteCard title="分销说明" text={EXPLANATION} />
    </StandingPage>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpsp_pshop',
  title: '首页',
  workflowStoreOptionsFactory: centreStore,
  Layout: Centre,
});

/**
 * The components above may use this constant, though it is defined below them, because they call
 * it only while rendering, when the module has been evaluated.
 */
const stylesFor = makeStyles((pm) => {
  // Figures and the pending strip share these margins and corners, so their edges line up. The
  // figures' negative top margin then pulls them 30 units up, over whatever the page draws above.
  const strip = { marginHorizontal: pm(gap.md), paddingHorizontal: pm(gap.md), borderRadius: pm(8) };
  return {
    figures: { ...strip, flexDirection: 'row', height: pm(55), marginTop: pm(-30), backgroundColor: colors.white },
    figure: { width: pm(70), height: pm(55), alignItems: 'center', justifyContent: 'center' },
    pending: { ...strip, height: pm(40), marginTop: pm(gap.md), justifyContent: 'center' },
  };
});
