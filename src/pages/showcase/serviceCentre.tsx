/*
 * Lays out the car service centre: a band with a search field, a carousel, and four sections that
 * map the constant lists of the content module onto card components. `defineShowcase` turns the
 * screen into a page with an empty store, so the search text lives inside `IdleSearch`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcScrollView } from '../../runtime/views';
import { BottomBar, Button, Carousel, Line, Page, SearchField } from '../common/views';
import { defineShowcase } from './defineShowcase';
import { Section } from './Section';
import { DealCard, FinanceCard, PartCard, ServiceEntry } from './serviceCentreCards';
import { banners, deals, financeOffers, parts, services } from './serviceCentreContent';

/** It keeps what is typed, and searches nothing. */
function IdleSearch() {
  // Kept here because the page's store is empty. The text comes in through `onChange` as
  // `detail.value` and goes back as `value`; nothing else reads it.
  const [text, setText] = useState('');
  return (
    <SearchField
      placeholder="搜索维修、保养、配件等服务"
      placeholderTextColor={colors.disabled}
      value={text}
      height={34}
      style={{ backgroundColor: colors.white }}
      onChange={({ detail }) => setText(detail.value)}
    />
  );
}

/**
 * The lists are keyed by label, title or name, so these must stay unique within their list, or
 * React can't tell the entries apart.
 */
function ServiceCentreScreen() {
  const styles = stylesFor(usePage().pm);
  const bar = (
    <BottomBar style={styles.bar}>
      <Button caption="在线咨询" />
      <Button caption="预约服务" kind="outlined" />
    </BottomBar>
  );
  return (
    <Page title="汽车后市场" background={colors.pageLight} bottom={bar}>
      <View style={styles.band}>
        <Line text="汽车服务中心" style={styles.name} />
        <IdleSearch />
      </View>
      <Carousel pictures={banners} height={140} />
      <Section title="热门服务" top={0}>
        <View style={styles.grid}>
          {services.map((service) => (
            <ServiceEntry key={service.label} {...service} />
          ))}
        </View>
      </Section>
      <Section title="限时优惠" link="查看全部">
        <ZorbelcScrollView scrollX showScrollbar={false} style={styles.strip} contentContainerStyle={styles.deals}>
          {deals.map((deal) => (
            <DealCard key={deal.title} {...deal} />
          ))}
        </ZorbelcScrollView>
      </Section>
      <Section title="汽车金融服务" link="更多">
        <View style={styles.grid}>
          {financeOffers.map((offer) => (
            <FinanceCard key={offer.title} {...offer} />
          ))}
        </View>
      </Section>
      <Section title="热销配件" link="查看全部">
        <View style={styles.grid}>
          {parts.map((part) => (
            <PartCard key={part.name} {...part} />
          ))}
        </View>
      </Section>
    </Page>
  );
}

/**
 * `strip` and `deals` work as a pair. The strip's margin of -16 offsets the padding of 16 that
 * `Section` gives its card, so the deals can scroll up to the edges, and the content's own padding
 * of 16 brings the first card back in line with the title. A change to the section's padding has
 * to be made in both.
 */
const stylesFor = makeStyles((pm) => ({
  band: { paddingHorizontal: pm(16), paddingVertical: pm(gap.lg), gap: pm(gap.md), backgroundColor: colors.accent },
  name: font.heading(pm, colors.white),
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: pm(gap.md) },
  strip: { marginHorizontal: -pm(16) },
  deals: { gap: pm(gap.xs), paddingHorizontal: pm(16) },
  bar: { paddingHorizontal: pm(16) },
}));

/**
 * The title is written twice, here and on `Page` above; keep the two alike.
 */
export default defineShowcase({
  slug: 'app_usedcar-aftermarket',
  title: '汽车后市场',
  template: 545420,
  Layout: ServiceCentreScreen,
});
