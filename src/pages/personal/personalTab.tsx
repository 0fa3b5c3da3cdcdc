/*
 * Lays out the personal page: a header, then cards of tiles for cars, shop orders, distribution
 * and tools. The tiles are data, and each card hands `EntryTiles` a function that turns an entry
 * into a tap handler. Through that choice a tile either passes the login check of the store's
 * `topage` or opens at once through `goToHref`. Order counts and the member come from the store's
 * state.
 */
import CarFront from 'lucide-react-native/icons/car-front';
import Network from 'lucide-react-native/icons/network';
import Star from 'lucide-react-native/icons/star';
import Store from 'lucide-react-native/icons/store';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, type Icon } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import {
  Banner,
  distributionEntries,
  EntryTiles,
  offersDistribution,
  orderEntries,
  type Entry,
} from '../common/account';
import { Card, Page } from '../common/views';
import { carEntries, tools } from './personalEntries';
import { bannerLook, PersonalHeader } from './PersonalHeader';
import { personalTabStore, type PersonalProps } from './personalTab.store';

const createStyles = makeStyles((pm) => ({
  footer: { ...font.tiny(pm, colors.textMuted), marginTop: pm(gap.xl), textAlign: 'center' },
}));

/**
 * A plain object outside `createStyles`, as nothing in it depends on `pm`.
 */
const hairline = { height: StyleSheet.hairlineWidth, backgroundColor: colors.divider };

/**
 * Gives the cards one look, with the line between title and content drawn as the first child.
 */
const Section = ({ title, icon, children }: { title: string; icon: Icon; children: ReactNode }) => (
  <Card
    title={title}
    icon={icon}
    iconColor={colors.accent}
    titleSize={12}
    titleGap={gap.sm}
    top={gap.sm}
    padding={gap.md}
  >
    <View style={hairline} />
    {children}
  </Card>
);

/**
 * Until the first load is done a bare banner stands on top and pulling is switched off by passing
 * no `onRefresh`. The distribution card appears only if `offersDistribution` accepts the state,
 * and its entries are built from the member's linked site user, which may be absent.
 */
function Layout(props: PersonalProps & Styled<typeof createStyles>) {
  const { state, styles, on, t } = props;
  // The third part of the event name is the store action to run, and `link` carries its
  // `eventData`. For the car order tile, `topage` receives `buy_car_order` as the page.
  const afterLogin = ({ link }: Entry) => on('Entry:onClick:topage:', link);
  // Used for shop orders, distribution and any tool marked `isOpenToGuests`.
  const atOnce = ({ link }: Entry) => on('Entry:onClick:goToHref:', link);
  return (
    <Page
      title="个人中心"
      background={colors.field}
      top={!state.isReady && <Banner {...bannerLook} />}
      isReady={state.isReady}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      isRefreshing={state.refresherTriggered}
      onRefresh={state.isReady ? on('ScrollView1:onRefresherRefresh:handlePullRefresh:') : undefined}
    >
      <PersonalHeader {...props} />
      <Section title="我的车辆" icon={CarFront}>
        <EntryTiles entries={carEntries} columns={4} bind={afterLogin} />
      </Section>
      <Section title="商城订单" icon={Store}>
        <EntryTiles entries={orderEntries(state.group_by__state)} bind={atOnce} />
      </Section>
      {offersDistribution(state) && (
        <Section title="分销中心" icon={Network}>
          <EntryTiles entries={distributionEntries(state.member?.data?.siteuser_id__toone)} bind={atOnce} />
        </Section>
      )}
      <Section title="常用工具" icon={Star}>
        <EntryTiles
          entries={tools}
          columns={4}
          color={colors.textSecondary}
          bind={(tool) => (tool.isOpenToGuests ? atOnce(tool) : afterLogin(tool))}
        />
      </Section>
      <ZorbelcText style={styles.footer}>{t('Rovaly · 放心买车，省心卖车')}</ZorbelcText>
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-page5',
  title: '我的主页',
  workflowStoreOptionsFactory: personalTabStore,
  createStyles,
  Layout,
});
