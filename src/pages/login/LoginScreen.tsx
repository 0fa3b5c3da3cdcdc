import Pencil from 'lucide-react-native/icons/pencil';
import { View } from 'react-native';
import { ComNavBar } from '../../runtime/ComNavBar';
import type { Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { Image, ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Button } from '../common/views';
import { LoginBackground } from './LoginBackground';
import type { LoginProps } from './login.store';
import { LoginForm } from './LoginForm';
import { ProfileDialog } from './ProfileDialog';

const CLEAR = '#F8F8F800';
const LOGOUT = '#e5484d';

type Props = LoginProps & Styled<typeof createStyles>;

function LoggedInPanel({ state: { siteuser }, styles, on, t, pm }: Props) {
  return (
    <View style={styles.panel}>
      <ZorbelcView viewStyle={styles.profile} onClick={on('View7:onClick:openAccountModal:')}>
        <Image source={qiniu(siteuser?._display_avatar, 'e,300,300')} style={styles.avatar} />
        <View style={styles.nameRow}>
          <ZorbelcText style={styles.name} numberOfLines={1}>
            {t(siteuser?._display_nickname ?? '')}
          </ZorbelcText>
          <Pencil size={pm(12)} color={colors.textMuted} />
        </View>
      </ZorbelcView>
      <Button caption="退出登录" color={LOGOUT} height={38} onClick={on('NativeButton2:onClick:logout:')} />
      <Button caption="返回上一页" height={38} onClick={on('NativeButton4:onClick:back:')} />
    </View>
  );
}

export function LoginScreen(page: Props) {
  const { state, styles, pm } = page;
  return (
    <View style={styles.page}>
      <View style={styles.background}>
        <LoginBackground width={pm(320)} height={pm(500)} />
      </View>
      <ComNavBar theme="default" statusBarBackgroundColor={CLEAR} headerBackgroundColor={CLEAR} />
      <ZorbelcScrollView bounces={false} showScrollbar={false} contentContainerStyle={styles.content}>
        {state.ready && (state.siteuser && !state.isDev ? <LoggedInPanel {...page} /> : <LoginForm page={page} />)}
      </ZorbelcScrollView>
      <ProfileDialog page={page} />
    </View>
  );
}

export const createStyles = makeStyles((pm) => ({
  page: { flex: 1, backgroundColor: colors.white },
  background: { position: 'absolute', top: 0, left: 0 },
  content: { paddingHorizontal: pm(30), paddingTop: pm(78), paddingBottom: pm(30) },
  panel: { gap: pm(14) },
  profile: { alignSelf: 'center', alignItems: 'center', marginBottom: pm(24) },
  avatar: {
    width: pm(60),
    height: pm(60),
    borderRadius: pm(30),
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.placeholder,
  },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), maxWidth: pm(240), height: pm(34) },
  name: { ...font.title(pm), flexShrink: 1 },
}));
