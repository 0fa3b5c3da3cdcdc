/*
 * Draws one subordinate user as a card: avatar, nickname and distribution state above, user id and
 * registration time below. The id lies on the record itself and the rest on the joined account, so
 * a record without an account still renders, with blanks after the labels. The two subordinate
 * pages share the card and differ only in `showsMobile`.
 */
import { View } from 'react-native';
import { dateformat } from '../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Avatar } from '../../common/account';
import { Card, Line } from '../../common/views';
import { Spread } from './Spread';
import type { SubUser } from './subUsers.store';

/**
 * Appends two hex digits as the alpha: 0x82 is 130 of 255, about half opaque. This holds only
 * while `colors.red` is a six-digit hex colour.
 */
const BADGE_OUTLINE = `${colors.red}82`;

export function SubUserCard({ user: { data }, showsMobile }: { user: SubUser; showsMobile?: boolean }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // May be null or absent, so each read below is optional.
  const account = data.siteuser_id__toone;
  return (
    <Card>
      <View style={styles.person}>
        <Avatar picture={account?._display_avatar} size={40} />
        <View style={styles.words}>
          <Spread>
            <Line text={account?._hide_mobile_nickname} style={styles.name} />
            {showsMobile && <Line text={account?._hide_mobile} style={font.small(pm)} />}
          </Spread>
          <Line text={`${t('分销：')}${t(account?._display_pshop_state ?? '')}`} lines={2} style={styles.badge} />
        </View>
      </View>
      <Spread>
        <Line text={`${t('用户ID：')}${data.siteuser_id ?? ''}`} style={styles.fact} />
        <Line text={`${t('注册时间：')}${dateformat(account?.created ?? '', 'datetime')}`} style={styles.fact} />
      </Spread>
    </Card>
  );
}

const stylesFor = makeStyles((pm) => ({
  person: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md), marginBottom: pm(gap.md) },
  words: { flex: 1, gap: pm(3) },
  name: { ...font.bodyBold(pm), flex: 1 },
  badge: {
    ...font.tiny(pm, colors.red),
    alignSelf: 'flex-start',
    paddingHorizontal: pm(gap.xs),
    borderWidth: pm(0.5),
    borderColor: BADGE_OUTLINE,
    borderRadius: pm(3),
  },
  fact: font.caption(pm, colors.textMuted),
}));
