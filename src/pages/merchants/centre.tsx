/*
 * Draws the personal centre: a banner for a member or a guest, shortcut tiles and a menu. The
 * loaded `member`, `storeObject` and `config` decide the banner's text and tap, which tiles are
 * offered and whether the logout row is there. Links share the store's `goToHref` action and
 * differ in `eventData`, which names the target page.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Headset from 'lucide-react-native/icons/headset';
import LogOut from 'lucide-react-native/icons/log-out';
import Settings from 'lucide-react-native/icons/settings';
import Star from 'lucide-react-native/icons/star';
import Store from 'lucide-react-native/icons/store';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Avatar, Banner } from '../common/account';
import { Line, Menu, MenuRow, Page } from '../common/views';
import { centreStore, type CentreProps } from './centre.store';
import { merchantLook } from './merchantLook';

/**
 * `page` is both the target sent with the tap and the React key, so tiles shown together need
 * different values. The two merchant tiles replace each other and do not appear at once.
 */
const tiles = {
  panel: { title: '商家中心', note: '点击进入商家中心', page: 'qorstore_storecenter', Icon: Store },
  application: { title: '商家入驻', note: '前往申请入驻', page: 'qorstore_apply', Icon: Store },
  favourites: { title: '我的收藏', note: '查看我的收藏', page: 'qorstar_list', Icon: Star },
} as const;

/**
 * A null `member` means the guest view, with a prompt to log in instead of nickname and ID. A
 * member without `siteuser_id` still gets the badge, reading just "ID ".
 */
function Head({ state: { member }, on, pm, t }: CentreProps) {
  const styles = stylesFor(pm);
  const siteuser = member?.data.siteuser_id__toone;
  // The whole row is one tap target. The action is chosen on each render, so once a login has
  // filled `member` the same row leads to the account settings.
  const onClick = member
    ? on('Name:onClick:goToHref:', { eventData: 'qoraccount_settings' })
    : on('Login:onClick:login:');
  return (
    <Banner tones={['#ffd9d6', '#fff1e6']} height={130} style={styles.banner}>
      <ZorbelcView style={styles.person} onClick={onClick}>
        <Avatar picture={siteuser?._display_avatar} size={52} fop="e,100,100" />
        <View style={styles.texts}>
          <ZorbelcText numberOfLines={1} style={font.heading(pm)}>
            {member ? siteuser?.nickname : t('立即登录')}
          </ZorbelcText>
          {member ? (
            <Line text={`ID ${member.data.siteuser_id ?? ''}`} style={styles.badge} />
          ) : (
            <Line text="登录查看更多内容" style={font.caption(pm, colors.textSecondary)} />
          )}
        </View>
        <ChevronRight size={pm(16)} color={colors.textMuted} />
      </ZorbelcView>
    </Banner>
  );
}

function Layout(props: CentreProps) {
  const { state, on, pm } = props;
  const styles = stylesFor(pm);
  // Any store record leads to the panel, whatever its review state; without one the tile leads to
  // the application.
  const merchantTile = state.storeObject ? tiles.panel : tiles.application;
  // `is_open_apply` governs both merchant tiles, so with it off a store owner does not see the
  // panel tile either. With it on and no store, the row is 商家入驻 and 我的收藏; with it off or no
  // config, 我的收藏 stands alone.
  const shown = state.config?.data?.is_open_apply ? [merchantTile, tiles.favourites] : [tiles.favourites];
  return (
    <Page
      title="个人中心"
      {...merchantLook}
      header={{ hiddenHeader: true, hiddenStatusBar: true }}
      isReady={state.load}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('Page:onRefresherRefresh:handlePullRefresh:')}
    >
      <Head {...props} />
      <View style={styles.tiles}>
        {shown.map(({ title, note, page, Icon }) => (
          <ZorbelcView key={page} style={styles.tile} onClick={on('Tile:onClick:goToHref:', { eventData: page })}>
            <View style={styles.texts}>
              <Line text={title} style={font.bodyBold(pm)} />
              <Line text={note} style={font.tiny(pm, colors.textMuted)} />
            </View>
            <Icon size={pm(26)} color={colors.red} strokeWidth={1.4} />
          </ZorbelcView>
        ))}
      </View>
      <Menu>
        <MenuRow
          caption="账号设置"
          icon={Settings}
          onClick={on('Settings:onClick:goToHref:', { eventData: 'qoraccount_settings' })}
        />
        <MenuRow caption="联系客服" icon={Headset} onClick={on('Service:onClick:call:')} />
        {state.member && <MenuRow caption="退出登录" icon={LogOut} onClick={on('Logout:onClick:logout:')} />}
      </Menu>
    </Page>
  );
}

/**
 * `texts` serves both the banner and the tiles: `flex: 1` takes the free width of the row, which
 * pushes the chevron or the tile's icon to the right edge.
 */
const stylesFor = makeStyles((pm) => ({
  banner: { justifyContent: 'flex-end' },
  person: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.lg), padding: pm(gap.xxl) },
  texts: { flex: 1, alignItems: 'flex-start', gap: pm(2) },
  badge: {
    ...font.tiny(pm, colors.red),
    paddingHorizontal: pm(gap.sm),
    borderRadius: pm(8),
    backgroundColor: colors.white,
  },
  tiles: { flexDirection: 'row', gap: pm(gap.md), marginHorizontal: pm(gap.md), marginTop: pm(gap.md) },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    width: pm(145),
    height: pm(62),
    paddingHorizontal: pm(gap.lg),
    borderRadius: pm(radius.card),
    backgroundColor: colors.white,
  },
}));

export default definePage({
  slug: 'app_usedcar-qorstore_center',
  title: '个人中心',
  workflowStoreOptionsFactory: centreStore,
  Layout,
});
