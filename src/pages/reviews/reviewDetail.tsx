/*
 * Shows a single review: its tags in a strip on top, then a card with the product, times, stars,
 * text, pictures and the replies. The screen chooses between card and empty notice and hands its
 * props down, so the card and each reply share the same styles and translator. Stars and pictures
 * report back to the store through on.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText } from '../../runtime/views';
import { StarRating } from '../../widgets/StarRating';
import { Avatar } from '../common/account';
import { PictureTiles } from '../common/pictures';
import type { DataRecord } from '../common/records';
import type { ReviewData } from '../common/reviews/review';
import { starColors } from '../common/reviews/ReviewRow';
import { Card, Chip, Divider, EmptyNotice, Page } from '../common/views';
import { ProductLine } from './ProductLine';
import { reviewDetailStore, type ReviewDetailProps, type WholeReviewData } from './reviewDetail.store';
import { reviewLook } from './reviewLook';
import { TagStrip } from './TagStrip';

type Props = ReviewDetailProps & Styled<typeof createStyles>;

const createStyles = makeStyles((pm) => ({
  note: font.caption(pm, colors.textMuted),
  text: font.small(pm, colors.textStrong),
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), marginVertical: pm(gap.sm) },
  writer: { ...font.small(pm), flex: 1 },
}));

/**
 * A reply has the shape of a review, so its text also sits in data.name. Without a known writer
 * the name stays blank, but the date and the text still appear.
 */
function Reply({ reply, styles, t }: Props & { reply: DataRecord<ReviewData> }) {
  const writer = reply.data?.siteuser_id__toone;
  return (
    <>
      <View style={styles.line}>
        <Avatar picture={writer?._display_avatar} size={34} fop="e,68,68" />
        <ZorbelcText numberOfLines={1} style={styles.writer}>
          {t(writer?._hide_mobile_nickname ?? '')}
        </ZorbelcText>
        <ZorbelcText style={styles.note}>{dateformat(reply.created, 'date')}</ZorbelcText>
      </View>
      <ZorbelcText style={styles.text}>{t(reply.data?.name ?? '')}</ZorbelcText>
    </>
  );
}

/**
 * The comment is taken apart here and the remaining props go on to each Reply, which needs the
 * styles and t from them.
 */
function ReviewCard({ comment: { created, data }, ...props }: Props & { comment: DataRecord<WholeReviewData> }) {
  const { styles, on, t, pm } = props;
  const product = data.product_uuid__toone?.data;
  // Null and missing both become an empty list, which hides the divider and the heading along with
  // the replies.
  const replies = data.tomany__qorreview_review__parent_uuid ?? [];
  // The captions also serve as React keys, so they have to differ. A missing time leaves its
  // caption standing alone, without a call to dateformat.
  const times = [
    ['下单时间：', data.item_uuid__toone?.created],
    ['评价时间：', created],
  ] as const;
  // Unlike the stars in the list of reviews, these are not disabled: a tap runs showScore, which
  // changes the score in the state only.
  return (
    <Card>
      <ProductLine name={product?.name} image={product?.image} size={72}>
        {times.map(([caption, time]) => (
          <ZorbelcText key={caption} style={styles.note}>
            {t(caption) + (time ? dateformat(time, 'datetime') : '')}
          </ZorbelcText>
        ))}
      </ProductLine>
      <View style={styles.line}>
        <ZorbelcText style={styles.text}>{t('评分：')}</ZorbelcText>
        <StarRating
          value={data.score}
          size={16}
          label={t('评分：')}
          {...starColors}
          onChange={on('VykappCloud2:input:showScore:')}
        />
      </View>
      <ZorbelcText style={styles.text}>{t(data.name ?? '')}</ZorbelcText>
      <PictureTiles images={data.images ?? []} onOpen={on('View82:onClick:clickImage:')} />
      {replies.length > 0 && (
        <>
          <Divider room={gap.lg} />
          <ZorbelcText style={font.smallBold(pm)}>{t('商家回复')}</ZorbelcText>
          {replies.map((reply) => (
            <Reply key={reply.id} reply={reply} {...props} />
          ))}
        </>
      )}
    </Card>
  );
}

function ReviewDetailScreen(props: Props) {
  const { state, on, t } = props;
  // Runs on renders before the load as well, when comment is still null, hence the fallback to an
  // empty list.
  const tags = state.comment?.data.tag_uuids__manytomany ?? [];
  // Each chip fills the pattern with the tag's name and a fixed 1, so a tag named Clean reads
  // Clean(1).
  const tagStrip = (
    <TagStrip>
      {tags.map(({ id, data }) => (
        <Chip key={id} caption={phrase(t, '${t1}(${t2})', t(data?.name ?? ''), 1)} />
      ))}
    </TagStrip>
  );
  // The strip is passed only when there are tags, because TagStrip keeps its height of pm(45) even
  // with nothing in it. The empty notice stands for a load that ended without a record, while a
  // failed one is passed on as hasFailed.
  return (
    <Page
      title="评价详情"
      {...reviewLook}
      top={tags.length > 0 && tagStrip}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:loadComment:')}
    >
      {state.comment ? <ReviewCard comment={state.comment} {...props} /> : <EmptyNotice />}
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorreview_detail',
  title: '评价详情',
  workflowStoreOptionsFactory: reviewDetailStore,
  createStyles,
  Layout: ReviewDetailScreen,
});
