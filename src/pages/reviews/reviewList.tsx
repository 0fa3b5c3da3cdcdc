/*
 * Draws the list of reviews under a fixed head of tabs and tags. `Filters` reads the counts and
 * the current choice from the store and sends taps back to it, while `PagedList` draws the rows
 * and reports pulls, the end of the list and retries. The page itself does not scroll, which
 * leaves the scrolling to the list.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, gap, makeStyles, radius } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ReviewRow } from '../common/reviews/ReviewRow';
import { AccentTabs, Chip, Page, PagedList } from '../common/views';
import { reviewListStore, type ReviewListProps } from './reviewList.store';
import { reviewLook } from './reviewLook';
import { TagStrip } from './TagStrip';

const createStyles = makeStyles((pm) => ({
  // The list draws its rows one by one; together they look like one card.
  row: { marginHorizontal: pm(gap.md), paddingHorizontal: pm(gap.lg), backgroundColor: colors.white },
  first: { marginTop: pm(gap.md), borderTopLeftRadius: pm(radius.card), borderTopRightRadius: pm(radius.card) },
  later: { borderTopWidth: pm(0.5), borderTopColor: colors.divider },
  last: { borderBottomLeftRadius: pm(radius.card), borderBottomRightRadius: pm(radius.card) },
}));

/**
 * The tabs work with positions, because a tab's own `id` may be null. With the ids null,
 * 'is_images' and 'good', an `activeTab` of 'good' gives the value 2, and a tap on position 1
 * sends 'is_images' to the store. `on` returns a handler, hence the extra call at the end of
 * `onChange`. The tags show only while `activeTab` is null.
 */
function Filters({ state: { review_count: counts, reviewtags, activeTab, filters }, on, t }: ReviewListProps) {
  return (
    <>
      {counts.length > 0 && (
        <AccentTabs
          tabs={counts.map(({ name = '', value = 0 }, id) => ({ id, name, count: value }))}
          value={counts.findIndex(({ id }) => id === activeTab)}
          onChange={(index: number) => on('View29:onClick:handleChangeTab:', { eventData: counts[index].id })()}
        />
      )}
      {reviewtags.length > 0 && !activeTab && (
        <TagStrip>
          {reviewtags.map((tag) => {
            // Compares with the single tag in the filter, so at most one tag is chosen at a time,
            // given distinct uuids.
            const isChosen = tag.uuid === filters.data__tag_uuids__inone;
            // A tap on the chosen chip takes the tag away again; a tap on another one replaces it.
            return (
              <Chip
                key={tag.id}
                caption={phrase(t, '${t1}(${t2})', t(tag.data?.name ?? ''), tag.value ?? 0)}
                isChosen={isChosen}
                onClick={isChosen ? on('View30:onClick:cleanTag:') : on('View26:onClick:clickTag:', { eventData: tag })}
              />
            );
          })}
        </TagStrip>
      )}
    </>
  );
}

/**
 * Rows find their place in the card by identity with the first and last item, not by index. The
 * first gets the upper corners, the others a dividing line above, and the last the lower corners.
 * A single review is both first and last, so all four of its corners are round.
 */
function ReviewListScreen(props: ReviewListProps & Styled<typeof createStyles>) {
  const { state, styles, on } = props;
  const { items } = state;
  return (
    <Page title="评价列表" {...reviewLook} scrolls={false} top={<Filters {...props} />}>
      <PagedList
        list={state}
        rowHeight={130}
        renderItem={({ item }) => (
          <View
            style={[styles.row, item === items[0] ? styles.first : styles.later, item === items.at(-1) && styles.last]}
          >
            <ReviewRow
              review={item}
              starSize={12}
              pictureSize={75}
              replyLines={5}
              onOpen={on('View13:onClick:routerDetail:', { eventData: item })}
              onPicture={(picture) => on('View16:onClick:clickReviewImage:', { eventData: picture })()}
            />
          </View>
        )}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorreview_list',
  title: '评价列表',
  workflowStoreOptionsFactory: reviewListStore,
  createStyles,
  Layout: ReviewListScreen,
});
