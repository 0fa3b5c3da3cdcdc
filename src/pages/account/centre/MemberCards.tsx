/*
 * Lists the cards of a logged-in member: desks, orders, tools, distribution and further functions.
 * The state decides on each render which of them appear, while the tools and the functions are
 * drawn in any case. Presses go to the page through `on`, under names made of a view id, the event
 * and an action, and tiles share one way of following their link.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import LogOut from 'lucide-react-native/icons/log-out';
import ShieldUser from 'lucide-react-native/icons/shield-user';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { distributionEntries, EntryTiles, offersDistribution, orderEntries, type Entry } from '../../common/account';
import { Card } from '../../common/views';
import type { CentreProps } from './centre.store';
import { functionsOf, tools } from './centreEntries';

const DESK_BLUE = '#e8f2ff';

/**
 * `shownBy` names the state field that reveals the desk, and `action` completes the event name:
 * the first gives `View7:onClick:goAdmin:`. `as const` keeps these as literal types, so that
 * `state[shownBy]` can be checked.
 */
const desks = [
  { id: 'View7', title: '超级管理员', hint: '前往管理中心', shownBy: 'showDashboardEntry', action: 'goAdmin' },
  { id: 'View79', title: '服务人员工作台', hint: '前往工作台', shownBy: 'staff', action: 'gotoStaffHome' },
] as const;

/**
 * The null link marks the tile that acts instead of leading somewhere. The last card logs out on
 * any tile without a link, so entries from functionsOf need one.
 */
const logout = { caption: '退出登录', icon: LogOut, link: null };
const card = { titleSize: 12, titleGap: 2, padding: gap.md };

/** All that scrolls beneath the user's card. */
export function MemberCards({ state, on, t, pm }: CentreProps) {
  const styles = stylesFor(pm);
  // What `on` returns serves as the tile's press handler, so EntryTiles can call this for each
  // entry while it renders.
  const follow = ({ link }: Entry) => on('Entry:onClick:goToHref:', link);
  const arrow = <ChevronRight size={pm(12)} color={colors.textMuted} />;
  const allOrders = (
    <ZorbelcView
      viewStyle={styles.all}
      hitSlop={10}
      onClick={on('View15:onClick:goToHref:', { eventData: 'qororder_orderlist' })}
    >
      <ZorbelcText numberOfLines={1} style={styles.allText}>
        {t('查看全部')}
      </ZorbelcText>
      {arrow}
    </ZorbelcView>
  );
  // Boolean() keeps a value such as 0 from becoming a child itself, since React Native takes no
  // bare text outside of a Text.
  return (
    <>
      {desks
        .filter(({ shownBy }) => state[shownBy])
        .map(({ id, title, hint, action }) => (
          <Card
            key={id}
            padding={gap.md}
            background={DESK_BLUE}
            style={styles.desk}
            onClick={on(`${id}:onClick:${action}:`)}
          >
            <ShieldUser size={pm(26)} color={colors.blue} strokeWidth={1.5} />
            <ZorbelcText style={styles.deskTitle}>{t(title)}</ZorbelcText>
            <ZorbelcText style={styles.deskHint}>{t(hint)}</ZorbelcText>
            {arrow}
          </Card>
        ))}
      {Boolean(state.qormods.qororder) && (
        <Card title="我的订单" after={allOrders} {...card}>
          <EntryTiles entries={orderEntries(state.group_by__state)} bind={follow} />
        </Card>
      )}
      <Card title="常用工具" {...card}>
        <EntryTiles entries={tools} bind={follow} />
      </Card>
      {offersDistribution(state) && (
        <Card title="分销中心" {...card}>
          <EntryTiles entries={distributionEntries(state.siteuser)} bind={follow} />
        </Card>
      )}
      <Card title="更多功能" {...card}>
        <EntryTiles
          entries={[...functionsOf(state), logout]}
          bind={(tile) => (tile.link ? follow(tile) : on('View75:onClick:logout:'))}
        />
      </Card>
    </>
  );
}

/**
 * `deskTitle` takes the free width, which pushes the hint and the arrow to the right end.
 */
const stylesFor = makeStyles((pm) => ({
  desk: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), height: pm(50) },
  deskTitle: { ...font.smallBold(pm), flex: 1 },
  deskHint: font.tiny(pm, colors.textSecondary),
  all: { flexDirection: 'row', alignItems: 'center' },
  allText: font.caption(pm, colors.textMuted),
}));
