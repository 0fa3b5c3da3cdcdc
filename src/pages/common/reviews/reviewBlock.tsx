/*
 * Draws the reviews a store has loaded and turns taps into that store's actions. State picks one
 * of four outcomes: nothing while loading, a notice with retry after a failure, a line of text for
 * no reviews, or the heading with its rows. Each `on` call yields a handler for a named action;
 * the picture's is made and called within the tap, as the picture is known only then.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { phrase } from '../../../runtime/phrase';
import { ViewForItem, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { FailedNotice } from '../views';
import { reviewBlockStore, type ReviewBlockProps } from './reviewBlock.store';
import { ReviewRow } from './ReviewRow';

/** The latest reviews under their count, which leads to all of them. */
export function ReviewBlock({ state, on, t, pm }: ReviewBlockProps) {
  const { items, totalCount, reviewsLoaded, hasFailed } = state;
  const styles = stylesFor(pm);
  // Until the reviews are loaded, `hasFailed` decides alone: false renders nothing, so the empty
  // text below can't show during loading.
  if (!reviewsLoaded)
    return hasFailed && <FailedNotice hasFailed={hasFailed} onRetry={on('FailedNotice:onRetry:init:')} />;
  // The rows decide emptiness, not `totalCount`, which only fills the heading.
  if (items.length === 0) return <ZorbelcText style={styles.none}>{t('暂无评价')}</ZorbelcText>;
  return (
    <View style={styles.block}>
      <ZorbelcView viewStyle={styles.heading} hitSlop={6} onClick={on('View21:onClick:gotoCommentList:')}>
        <ZorbelcText style={styles.count}>{phrase(t, '用户评价(${t1})', totalCount)}</ZorbelcText>
        <ChevronRight size={pm(12)} color={colors.textMuted} />
      </ZorbelcView>
      {items.map((review, index) => (
        <ViewForItem key={review.id} bagForItem={review}>
          <View style={index > 0 && styles.divided}>
            <ReviewRow
              review={review}
              onOpen={on('View6:onClick:routerDetail:', { eventData: review })}
              onPicture={(picture) => on('View5:onClick:clickReviewImage:', { eventData: picture })()}
            />
          </View>
        </ViewForItem>
      ))}
    </View>
  );
}

/**
 * `divided` goes to rows after the first, so three reviews get two lines.
 */
const stylesFor = makeStyles((pm) => ({
  block: { padding: pm(gap.md) },
  heading: { flexDirection: 'row', alignItems: 'center', height: pm(28) },
  count: { ...font.bodyBold(pm), flex: 1 },
  divided: { borderTopWidth: pm(0.5), borderTopColor: colors.divider },
  none: { ...font.small(pm, colors.textMuted), padding: pm(30), textAlign: 'center' },
}));

/** The block as product pages include it. It reports under the product's slug, whichever page hosts it. */
export const ProductReviews = definePage({
  slug: 'app_usedcar-qorprod_detail',
  workflowStoreOptionsFactory: reviewBlockStore,
  Layout: ReviewBlock,
});
