/*
 * Shows the member-day activities, or a banner in their place when today isn't a member day of the
 * store. The banner gives the store's rule in words and asks the user to come back at the right
 * time.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcSvgXml, ZorbelcText } from '../../runtime/views';
import { Page } from '../common/views';
import { ActivityList } from './ActivityList';
import { look } from './look';
import { memberDayStore, type MemberDayProps } from './memberDay.store';
import { memberDayRule } from './memberDayRule';
import { memberDayPicture } from './pictures';

const createStyles = makeStyles((pm) => ({
  banner: { alignItems: 'center', gap: pm(gap.sm), paddingTop: pm(60) },
  picture: { width: pm(180), height: pm(180) },
  rule: font.title(pm),
  hint: font.small(pm, colors.textMuted),
}));

function MemberDayScreen({ state, styles, on, t }: MemberDayProps & Styled<typeof createStyles>) {
  // Before the store is known, the empty object yields an empty rule and no `todayIsMemberDay`, so
  // the cover is the banner without its rule line.
  const store = state.storeObject?.data ?? {};
  const rule = memberDayRule(store, t);
  const banner = (
    <View style={styles.banner}>
      <ZorbelcSvgXml xml={memberDayPicture} style={styles.picture} />
      {rule ? <ZorbelcText style={styles.rule}>{rule}</ZorbelcText> : null}
      <ZorbelcText style={styles.hint}>{t('请在指定时间打开该页面领券')}</ZorbelcText>
    </View>
  );
  // `cover` is null on a member day; a false or missing flag hands over the banner.
  return (
    <Page title="会员日领券" {...look} scrolls={false}>
      <ActivityList state={state} on={on} cover={store.todayIsMemberDay ? null : banner} />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorcoupon_memberday_list',
  title: '会员日领券',
  workflowStoreOptionsFactory: memberDayStore,
  createStyles,
  Layout: MemberDayScreen,
});
