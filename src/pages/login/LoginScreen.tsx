/*
 * Lays out the login page and picks its content from the state: the panel of a logged-in user, a
 * notice after a failed load, or the form. The store's load sets `ready`, `hasFailed` and
 * `siteuser`, and the two flags computed from them decide what is drawn. The background lies
 * beneath the bar and the scrolling content, and the accent colour is handed down through a
 * context.
 */
import Pencil from 'lucide-react-native/icons/pencil';
import { View } from 'react-native';
import { ComNavBar } from '../../runtime/ComNavBar';
import type { Styled } from '../../runtime/definePage';
import { AccentContext, colors, font, gap, makeStyles } from '../../runtime/looks';
import { KeyboardAvoidingView, ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Avatar } from '../common/account/Avatar';
import { Button, FailedNotice } from '../common/views';
import { useBottomInset } from '../common/views/useBottomInset';
import { Agreement } from './Agreement';
import type { DesignedProps } from './loginDesigns';
import { LoginForm } from './LoginForm';
import { ProfileDialog } from './ProfileDialog';

/**
 * The last two hex digits are the opacity; 00 lets the background picture show through both parts
 * of the bar.
 */
const CLEAR = '#F8F8F800';
const LOGOUT = '#e5484d';

type Props = DesignedProps & Styled<typeof createStyles>;

/**
 * `siteuser` may be null by its type, hence the optional reads, though the panel is drawn only
 * when there is one. `color` follows the spread so that it wins over the design's submit colour.
 */
function LoggedInPanel({ state: { siteuser }, design: { look }, styles, on, t, pm }: Props) {
  return (
    <View style={styles.panel}>
      <ZorbelcView viewStyle={styles.profile} onClick={on('View7:onClick:openAccountModal:')}>
        <Avatar picture={siteuser?._display_avatar} size={60} ring={colors.white} />
        <View style={styles.nameRow}>
          <ZorbelcText style={styles.name}>{t(siteuser?._display_nickname ?? '')}</ZorbelcText>
          <Pencil size={pm(12)} color={colors.textMuted} />
        </View>
      </ZorbelcView>
      <Button caption="退出登录" {...look.submit} color={LOGOUT} onClick={on('NativeButton2:onClick:logout:')} />
      <Button caption="返回上一页" {...look.back} onClick={on('NativeButton4:onClick:back:')} />
    </View>
  );
}

export function LoginScreen(page: Props) {
  const { state, design, styles, on, pm } = page;
  const { Background, backgroundHeight, accent, top, side, panelTop } = design.look;
  // The agreement at the foot stands outside the scroll view and so adds this inset to its own
  // margin.
  const inset = useBottomInset();
  // `isDev` brings up the forms even when a user is known.
  const isLoggedIn = state.siteuser !== null && !state.isDev;
  // Before the first answer neither panel nor form is drawn, so a logged-in user does not see the
  // form flash up. With no user and `hasFailed` true, only the notice is left.
  const isGuest = state.ready && !isLoggedIn && !state.hasFailed;
  return (
    <AccentContext value={accent}>
      <KeyboardAvoidingView style={styles.page}>
        <View style={styles.background}>
          <Background width={pm(320)} height={pm(backgroundHeight)} />
        </View>
        <ComNavBar theme="default" statusBarBackgroundColor={CLEAR} headerBackgroundColor={CLEAR} />
        <ZorbelcScrollView
          bounces={false}
          showScrollbar={false}
          contentContainerStyle={[
            styles.content,
            { paddingTop: pm(isLoggedIn ? panelTop : top), paddingHorizontal: pm(side) },
          ]}
        >
          {state.ready && isLoggedIn && <LoggedInPanel {...page} />}
          {!isLoggedIn && state.hasFailed && <FailedNotice onRetry={on('FailedNotice:onRetry:loadSiteUser:')} />}
          {isGuest && <LoginForm {...page} />}
        </ZorbelcScrollView>
        {isGuest && design.agreement.place === 'foot' && (
          <View style={{ marginBottom: inset + pm(gap.xxl) }}>
            <Agreement {...page} />
          </View>
        )}
        <ProfileDialog page={page} />
      </KeyboardAvoidingView>
    </AccentContext>
  );
}

/**
 * Exported because the screen receives the finished styles as its `styles` prop, whose type is
 * taken from here.
 */
export const createStyles = makeStyles((pm) => ({
  page: { backgroundColor: colors.white },
  background: { position: 'absolute', top: 0, left: 0 },
  content: { paddingBottom: pm(30) },
  panel: { gap: pm(14) },
  profile: { alignSelf: 'center', alignItems: 'center', marginBottom: pm(24) },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), maxWidth: pm(220), minHeight: pm(34) },
  name: { ...font.title(pm), flexShrink: 1, textAlign: 'center' },
}));
