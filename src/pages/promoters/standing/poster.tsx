/*
 * Draws the share poster, a white column on a blue gradient. What the column holds depends on the
 * store: a guest gets a login prompt, a member in good standing gets the QR code with a save
 * button, and a member whose standing is in the way gets a veiled placeholder with the reason.
 * This page handles the standings itself, with the obstacles table, and so uses the plain Page.
 */
import QrCode from 'lucide-react-native/icons/qr-code';
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import type { PageName } from '../../../runtime/pageNames';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Avatar, Banner } from '../../common/account';
import { Button, Line, Page } from '../../common/views';
import { posterStore, type PosterProps } from './invitation.store';
import { QrPicture } from './QrPicture';
import type { Standing } from './standing';

/**
 * The gradient starts with this colour, and the page background and header take it too, so no edge
 * shows between them.
 */
const SKY = '#C0E1F8';
const skyTones = [SKY, '#6fb3ec'] as const;
/**
 * Black with an alpha byte at the end: 19 is 25 of 255, about 10%, and 35 is 53 of 255, about 21%.
 */
const veils = { light: '#00000019', dark: '#00000035' };

/**
 * The standings 正常运行 and '' are left out on purpose of the lookup: they have nothing to veil. An
 * entry without a page, as for 审核中, gives a button that leads nowhere, since there is only waiting
 * to do.
 */
const obstacles: Partial<Record<Standing, { label: string; caption: string; page?: PageName; note: string }>> = {
  未申请: { label: '未申请开通', caption: '前往申请开通', page: 'qorpsp_apply', note: '您尚未申请开通分销' },
  审核中: { label: '审核中', caption: '等待审核……', note: '您的分销申请审核中，请耐心等待' },
  禁用: { label: '已禁用', caption: '联系客服', page: 'qorsts_support', note: '您的分销功能已被禁用，请联系客服处理' },
};

/**
 * The const assertion keeps kind as the literal 'outlined'; as a plain string it would no longer
 * fit a prop that takes a fixed set of kinds.
 */
const pill = { kind: 'outlined', width: 110, height: 32, fontSize: 12 } as const;

function VeiledCode({ label, veil }: { label: string; veil: string }) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={[styles.veiled, { backgroundColor: veil }]}>
      <QrCode size={pm(120)} color={colors.white} strokeWidth={1.4} />
      <View style={styles.chip}>
        <Line text={label} style={font.small(pm, colors.white)} />
      </View>
    </View>
  );
}

function GuestColumn({ on, pm }: PosterProps) {
  // The click handler sits on the whole column, and the button inside is given none of its own.
  return (
    <ZorbelcView viewStyle={stylesFor(pm).column} onClick={on('View113:onClick:login:')}>
      <Avatar size={50} />
      <Line text="暂未登录" style={font.heading(pm, colors.black)} />
      <VeiledCode label="登录后显示" veil={veils.light} />
      <Button caption="请登录" {...pill} style={{ marginTop: pm(28) }} />
    </ZorbelcView>
  );
}

function MemberColumn({ state, on, pm }: PosterProps) {
  const styles = stylesFor(pm);
  // At most one of the two blocks below is drawn, as 正常运行 has no obstacle. For '', which stands
  // for no user or an unknown state, the lookup gives undefined and just the avatar and name
  // remain.
  const obstacle = obstacles[state.pshopStateDisplay];
  return (
    <View style={styles.column}>
      <Avatar picture={state.siteuser?._display_avatar} size={50} fop="e,100,100" ring={colors.white} />
      <ZorbelcText numberOfLines={1} style={styles.name}>
        {state.siteuser?.nickname}
      </ZorbelcText>
      {state.pshopStateDisplay === '正常运行' && (
        <>
          <QrPicture address={state.shareImage} size={160} />
          <Button caption="保存到相册" {...pill} onClick={on('View150:onClick:savePhoto:')} />
          <Line text="将二维码分享给好友，好友注册成功之后自动成为您的下级用户" lines={2} style={styles.note} />
        </>
      )}
      {obstacle && (
        <>
          <VeiledCode label={obstacle.label} veil={veils.dark} />
          <Button
            caption={obstacle.caption}
            {...pill}
            onClick={obstacle.page && on('View159:onClick:goToHref:', { eventData: obstacle.page })}
          />
          <Line text={obstacle.note} lines={2} style={styles.note} />
        </>
      )}
    </View>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpsp_shareb',
  title: '首页',
  workflowStoreOptionsFactory: posterStore,
  // The store commits siteuserLoaded together with member, so once isReady is true a null member
  // means a guest and not a load that is still running.
  Layout: (props) => {
    const { state, on, pm } = props;
    return (
      <Page
        title="首页"
        accent={colors.red}
        background={SKY}
        headerColor={SKY}
        header={{ hiddenHeader: true, systemBottomBarStyleType: 'translucent' }}
        contentStyle={stylesFor(pm).content}
        isReady={state.siteuserLoaded}
        hasFailed={state.hasFailed}
        onRetry={on('Page:onRetry:init:')}
        isRefreshing={state.refresherTriggered}
        onRefresh={on('ScrollView3:onRefresherRefresh:handlePullRefresh:')}
      >
        <Banner tones={skyTones} height={440} style={stylesFor(pm).sky}>
          {state.member ? <MemberColumn {...props} /> : <GuestColumn {...props} />}
        </Banner>
      </Page>
    );
  },
});

/**
 * The veiled square measures 160, like the QrPicture it stands in for, so the column keeps its
 * layout whatever the standing. The chip is absolute but has no offsets, so the square's centring
 * puts it over the middle of the icon.
 */
const stylesFor = makeStyles((pm) => ({
  content: { paddingBottom: 0 },
  // It fills the screen, however high that is.
  sky: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  column: {
    width: pm(288),
    height: pm(408),
    alignItems: 'center',
    gap: pm(gap.lg),
    paddingTop: pm(28),
    borderRadius: pm(16),
    backgroundColor: colors.white,
  },
  name: { ...font.largeBold(pm), maxWidth: pm(200) },
  veiled: {
    width: pm(160),
    height: pm(160),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(radius.small),
  },
  chip: {
    position: 'absolute',
    paddingHorizontal: pm(gap.lg),
    paddingVertical: pm(gap.xs),
    borderRadius: pm(14),
    backgroundColor: colors.textSecondary,
  },
  note: { ...font.caption(pm, colors.textMuted), width: pm(240), textAlign: 'center' },
}));
