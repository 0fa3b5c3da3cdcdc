/*
 * Draws the centre without a member: a banner that asks for a login, and below it a notice with a
 * login button and two links. It reads no state, so it can be shown before anything has loaded.
 * The banner and the button have separate event names, but both end in the `login` action.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Avatar, Banner } from '../../common/account';
import { Button, EmptyNotice } from '../../common/views';
import type { CentreProps } from './centre.store';
import { centreBanner } from './centreBanner';

/**
 * The first one sends `View128:onClick:goToHref:` with `qorsts_settings` as its data.
 */
const links = [
  { id: 'View128', caption: '应用设置', page: 'qorsts_settings' },
  { id: 'View129', caption: '关于信息', page: 'qorsts_about' },
] as const;

/** The centre for somebody who is not logged in. */
export function VisitorView({ on, t, pm }: CentreProps) {
  const styles = stylesFor(pm);
  // `height` stands after the spread, so it wins over a height in centreBanner.
  return (
    <>
      <Banner {...centreBanner} height={150}>
        <ZorbelcView viewStyle={styles.header} onClick={on('View98:onClick:login:')}>
          <Avatar size={45} />
          <ZorbelcText numberOfLines={1} style={styles.prompt}>
            {t('点击登录')}
          </ZorbelcText>
        </ZorbelcView>
      </Banner>
      <EmptyNotice text="您尚未登录，点击前往登录" top={60}>
        <Button caption="点击登录" width={100} height={36} fontSize={12} onClick={on('View58:onClick:login:')} />
        <View style={styles.links}>
          {links.map(({ id, caption, page }) => (
            <ZorbelcView key={id} viewStyle={styles.link} onClick={on(`${id}:onClick:goToHref:`, { eventData: page })}>
              <ZorbelcText style={styles.linkText}>{t(caption)}</ZorbelcText>
            </ZorbelcView>
          ))}
        </View>
      </EmptyNotice>
    </>
  );
}

/**
 * The header's top margin of 50 and height of 60 match the row in UserCard.
 */
const stylesFor = makeStyles((pm) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.sm),
    height: pm(60),
    marginTop: pm(50),
    paddingLeft: pm(17),
  },
  prompt: font.largeBold(pm, colors.white),
  links: { flexDirection: 'row', marginTop: pm(gap.md) },
  link: { padding: pm(gap.md) },
  linkText: font.caption(pm, colors.textMuted),
}));
