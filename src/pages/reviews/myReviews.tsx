/*
 * Shows the user's order lines as cards under two tabs. The store's state feeds the paged list,
 * and each card, tab and scroll event goes back to the store through on, under a string that ends
 * in the name of the action. The cards hold no state of their own.
 */
import Store from 'lucide-react-native/icons/store';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { StarRating } from '../../widgets/StarRating';
import { starColors } from '../common/reviews/ReviewRow';
import { AccentTabs, Button, Card, Page, PagedList } from '../common/views';
import { myReviewsStore, tabs, type MyReviewsProps } from './myReviews.store';
import { ProductLine } from './ProductLine';
import type { OrderLine } from './records';
import { reviewLook } from './reviewLook';

type Props = MyReviewsProps & Styled<typeof createStyles>;

const createStyles = makeStyles((pm) => ({
  store: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), marginBottom: pm(gap.md) },
  storeName: { ...font.smallBold(pm), flex: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', marginTop: pm(gap.sm) },
  time: { ...font.caption(pm, colors.textMuted), flex: 1 },
}));

/**
 * The card takes the tap as a whole, and its buttons have no handler of their own; clickItem picks
 * the page from the line. A line with a review keeps its name to one line and shows the stars
 * beneath, while one without gets two lines for the name.
 */
function LineCard({ line, styles, on, t, pm }: Omit<Props, 'state'> & { line: OrderLine }) {
  const { data, _review: review } = line;
  // Falsy when the line has no store uuid or the joined record is absent, and the store row is
  // then left out.
  const store = data.store_uuid && data.store_uuid__toone?.data;
  return (
    <Card onClick={on('View16:onClick:clickItem:', { eventData: line })}>
      {store ? (
        <View style={styles.store}>
          <Store size={pm(12)} color={colors.textStrong} />
          <ZorbelcText numberOfLines={1} style={styles.storeName}>
            {t(store.name ?? '')}
          </ZorbelcText>
        </View>
      ) : null}
      <ProductLine name={data.product_name} image={data.product_image} nameLines={review ? 1 : 2}>
        {review && <StarRating value={review.data?.score} size={14} disabled {...starColors} />}
      </ProductLine>
      <View style={styles.foot}>
        <ZorbelcText style={styles.time}>{dateformat(line.created, 'datetime')}</ZorbelcText>
        {line._type === 'toreview' && <Button caption="去评价" kind="outlined" size="small" height={24} />}
        {review && <Button caption="查看评价" kind="plain" size="small" height={24} />}
      </View>
    </Card>
  );
}

/**
 * The state is split off here, so the cards receive just the handlers, styles and helpers.
 */
function MyReviewsScreen({ state, ...props }: Props) {
  const { on } = props;
  // on returns a handler instead of running it, hence the second pair of brackets. Choosing the
  // second tab thus sends { id: 'reviewed' } at once.
  const tabBar = (
    <AccentTabs
      tabs={tabs}
      value={state.activeTab}
      onChange={(id: string) => on('View48:onClick:handleChangeTab:', { eventData: { id } })()}
    />
  );
  // The page must not scroll itself: the list does the scrolling and has to notice its own end to
  // ask for more lines.
  return (
    <Page title="我的评价" {...reviewLook} scrolls={false} top={tabBar}>
      <PagedList
        list={state}
        rowHeight={140}
        renderItem={({ item }) => <LineCard line={item} {...props} />}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorreview_toreview',
  title: '我的评价',
  workflowStoreOptionsFactory: myReviewsStore,
  createStyles,
  Layout: MyReviewsScreen,
});
