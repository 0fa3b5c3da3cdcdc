/*
 * Draws the head of the centre on the shared banner: avatar, nickname, membership badge, messages
 * and a row of figures. UserCard lays out the first line and hands its whole props on to
 * Membership and Figures, so all three read the same state in one render. Nothing is kept here,
 * and each press goes out through `on` with the target page as its data. The user and the member
 * may be missing, in which case their texts stay empty.
 */
import Crown from 'lucide-react-native/icons/crown';
import Settings from 'lucide-react-native/icons/settings';
import { View } from 'react-native';
import { priceformat } from '../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { phrase } from '../../../runtime/phrase';
import { LinearGradientView, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Avatar, Banner, isPromoter } from '../../common/account';
import type { CentreProps } from './centre.store';
import { centreBanner } from './centreBanner';

/**
 * The two tones run from left to right, and `color` paints both the crown and the text. Both
 * variants need the same keys, since Membership picks one of them whole.
 */
const VIP = { caption: '尊贵VIP', tones: ['#FAE7C3', '#EDBD88'], color: '#C14A18' } as const;
const NO_VIP = { caption: '未开通VIP', tones: ['#EDEDED', '#CFCFCF'], color: '#A4A4A4' } as const;

function Membership({ state, t, pm }: CentreProps) {
  const styles = stylesFor(pm);
  // Only whether there is a card matters here: a count of 0 or a missing one gives NO_VIP, and 1
  // and 2 look alike. Figures shows the number itself.
  const { caption, tones, color } = state.zcenterSummary.member_card_count ? VIP : NO_VIP;
  return (
    <LinearGradientView colors={tones} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.membership}>
      <Crown size={pm(9)} color={color} fill={color} />
      <ZorbelcText style={[styles.membershipText, { color }]}>{t(caption)}</ZorbelcText>
    </LinearGradientView>
  );
}

function Figures({ state: { member, siteuser, zcenterSummary, qormods }, on, t, pm }: CentreProps) {
  const styles = stylesFor(pm);
  const balance = priceformat(siteuser?.pshop_money, 'int');
  // The order matters, because only the first two remain when `qorcard` is off. Each id belongs to
  // its entry and not to its position, so View12 rightly stands before View11. The card count
  // falls back to 0, whereas credit and growth have no fallback and stay blank without a member.
  const figures = [
    { id: 'View9', caption: '余额', value: balance, page: 'qorcharge_walletitem' },
    { id: 'View10', caption: '积分', value: member?.data?.credit, page: 'qorcredit_history' },
    { id: 'View12', caption: '会员卡', value: zcenterSummary.member_card_count || 0, page: 'qorcard_list' },
    { id: 'View11', caption: '成长值', value: member?.data?.growth, page: 'qorcard_growthhistory' },
  ] as const;
  // Every figure takes a quarter of the width: four fill the row, while two are pushed to its ends
  // by `space-between`.
  return (
    <View style={styles.figures}>
      {figures.slice(0, qormods.qorcard ? 4 : 2).map(({ id, caption, value, page }) => (
        <ZorbelcView key={id} viewStyle={styles.figure} onClick={on(`${id}:onClick:goToHref:`, { eventData: page })}>
          <ZorbelcText numberOfLines={1} style={styles.value}>
            {value}
          </ZorbelcText>
          <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
        </ZorbelcView>
      ))}
    </View>
  );
}

/** Who the member is, their messages and their figures. */
export function UserCard(props: CentreProps) {
  const { state, on, t, pm } = props;
  const styles = stylesFor(pm);
  const { siteuser } = state;
  // With 0 or no count the general caption '消息中心' is shown. Otherwise phrase gets the count and a
  // pattern in plain quotes, where `${t1}` is literal text for phrase to fill and not a JavaScript
  // template.
  const unread = state.zcenterSummary.message_unread_count;
  // The avatar and the nickname lead to the same page under different event names. The gear leads
  // to `qorsts_settings`, which is another page.
  const profile = { eventData: 'qoraccount_settings' } as const;
  // An empty nickname would leave its press area without a name for screen readers, so the label
  // falls back to '昵称'.
  return (
    <Banner {...centreBanner}>
      <View style={styles.row}>
        <ZorbelcView
          viewStyle={styles.avatar}
          accessibilityLabel={t('头像')}
          onClick={on('View6:onClick:goToHref:', profile)}
        >
          <Avatar picture={siteuser?._display_avatar} size={45} fop="e,100,100" />
        </ZorbelcView>
        <View style={styles.person}>
          <View style={styles.nameLine}>
            <ZorbelcView
              hitSlop={8}
              accessibilityLabel={siteuser?.nickname || t('昵称')}
              onClick={on('View124:onClick:goToHref:', profile)}
            >
              <ZorbelcText numberOfLines={1} style={styles.nickname}>
                {siteuser?.nickname}
              </ZorbelcText>
            </ZorbelcView>
            {isPromoter(siteuser) && <ZorbelcText style={styles.role}>{t('分销员')}</ZorbelcText>}
            <ZorbelcView
              viewStyle={styles.settings}
              accessibilityLabel={t('设置')}
              onClick={on('View123:onClick:goToHref:', { eventData: 'qorsts_settings' })}
            >
              <Settings size={pm(16)} color={colors.white} strokeWidth={1.8} />
            </ZorbelcView>
          </View>
          <Membership {...props} />
        </View>
        <ZorbelcView
          viewStyle={styles.messages}
          hitSlop={10}
          onClick={on('View5:onClick:goToHref:', { eventData: 'qoruser_message' })}
        >
          <ZorbelcText numberOfLines={1} style={styles.messagesText}>
            {unread ? phrase(t, '消息(${t1})', unread) : t('消息中心')}
          </ZorbelcText>
        </ZorbelcView>
      </View>
      <Figures {...props} />
    </Banner>
  );
}

/**
 * `settings` has a negative margin as large as its padding, which widens the press area without
 * moving its neighbours. The nickname's maximum width leaves room for the role and the gear beside
 * a long name. `messages` is rounded on the left only, since the row has no right padding and it
 * ends at the edge. The fixed height of `value` keeps the captions level when a figure is blank.
 */
const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: pm(50), paddingLeft: pm(gap.md) },
  avatar: { width: pm(60), height: pm(60), alignItems: 'center', justifyContent: 'center' },
  person: { flex: 1, alignItems: 'flex-start', gap: pm(gap.xs) },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  nickname: { ...font.largeBold(pm, colors.white), maxWidth: pm(90) },
  role: font.caption(pm, colors.white),
  settings: { padding: pm(gap.sm), margin: pm(-gap.sm) },
  membership: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(3),
    height: pm(14),
    paddingHorizontal: pm(6),
    borderRadius: pm(7),
  },
  membershipText: { fontSize: pm(8), lineHeight: pm(14), fontWeight: 'bold' },
  messages: {
    minWidth: pm(55),
    height: pm(24),
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: pm(gap.sm),
    paddingRight: pm(gap.xs),
    borderTopLeftRadius: pm(12),
    borderBottomLeftRadius: pm(12),
    backgroundColor: '#d9141f',
  },
  messagesText: font.tiny(pm, colors.white),
  figures: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: pm(gap.md),
    marginTop: pm(gap.sm),
  },
  figure: { width: '25%', alignItems: 'center' },
  value: { ...font.largeBold(pm, colors.white), height: pm(20) },
  caption: font.small(pm, colors.white),
}));
