/*
 * Draws the red banner of a standing page: avatar, nickname and standing for a member, or a prompt
 * to log in for a guest. It only reads the state, and its one action is the `onLogin` callback it
 * is given. Until `siteuserLoaded` is set the banner stays empty, so a member is not taken for a
 * guest during loading.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles, redGradient } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Avatar, Banner } from '../../common/account';
import { Line } from '../../common/views';
import type { StandingState } from './standing';

interface Props {
  state: StandingState;
  /** It reaches under the status bar, and leaves room for a card to lie over its foot. */
  isTall?: boolean;
  onLogin: () => void;
}

/** Who is logged in and where they stand; for a guest, the way to the login. */
export function StandingBanner({ state, isTall, onLogin }: Props) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  // A null `member` means a guest only once `siteuserLoaded` is true. `siteuser` is read
  // optionally even for a member, and the banner can be tapped only by a guest.
  const { member, siteuser, siteuserLoaded, pshopStateDisplay } = state;
  return (
    <Banner tones={redGradient} height={isTall ? 160 : 100} style={styles.banner}>
      {siteuserLoaded && (
        <ZorbelcView viewStyle={styles.person} onClick={member ? undefined : onLogin}>
          <Avatar picture={siteuser?._display_avatar} size={45} fop="e,100,100" />
          {member ? (
            <View style={styles.words}>
              <ZorbelcText numberOfLines={1} style={styles.name}>
                {siteuser?.nickname}
              </ZorbelcText>
              <Line text={pshopStateDisplay} style={font.caption(pm, colors.divider)} />
            </View>
          ) : (
            <Line text="点击登录" style={styles.name} />
          )}
        </ZorbelcView>
      )}
    </Banner>
  );
}

/**
 * The width limit on `words` makes a long nickname end in an ellipsis on its single line.
 */
const stylesFor = makeStyles((pm) => ({
  banner: { justifyContent: 'center' },
  person: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md), paddingHorizontal: pm(gap.xl) },
  words: { maxWidth: pm(200) },
  name: font.title(pm, colors.white),
}));
