/*
 * Draws one review as a row and reports taps to its host, holding no state of its own. The review
 * comes in the shape that `toShownReview` gives, where each picture carries the keys of all its
 * siblings. Sizes are given in design pixels and pass through the page's `pm` before they reach a
 * style, and fixed labels and the users' texts alike pass through `t`.
 */
import { View } from 'react-native';
import { dateformat, qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcImage, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { StarRating } from '../../../widgets/StarRating';
import { Avatar } from '../account/Avatar';
import type { ReviewPicture, ShownReview } from './review';

/**
 * Spread into `StarRating`, so the keys must stay the names of its props. Exported so that stars
 * drawn elsewhere can have the same colours.
 */
export const starColors = { activeColor: colors.red, inactiveColor: 'rgb(199, 199, 199)' };

interface ReviewRowProps {
  review: ShownReview;
  /** This and the next are in design pixels. */
  starSize?: number;
  pictureSize?: number;
  /** Without it the whole reply shows. */
  replyLines?: number;
  /**
   * Called for a tap on the head, the text or the reply.
   */
  onOpen: () => void;
  /**
   * Gets the tapped picture itself; its `urls` let a viewer page through the whole review.
   */
  onPicture: (picture: ReviewPicture) => void;
}

/** One review: who wrote it and when, its stars, text and pictures, and the first reply. */
export function ReviewRow({ review, starSize = 13, pictureSize = 85, replyLines, onOpen, onPicture }: ReviewRowProps) {
  const { name = '', score, images, siteuser_id__toone: writer } = review.data;
  // Only the first reply is drawn, however many there are; with none, or with null for the list,
  // the reply box is left out.
  const reply = review.data.tomany__qorreview_review__parent_uuid?.[0];
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The size comes from a prop, so it can't be part of the shared style sheet and is laid over it
  // here.
  const pictureStyle = [styles.picture, { width: pm(pictureSize), height: pm(pictureSize) }];
  // The tap areas lie side by side instead of one around the row, so that a picture opens the
  // viewer and not the review. The line of stars takes no touches, which leaves a tap there to the
  // head around it. Pictures are keyed by index because the same stored key may occur twice in a
  // review.
  return (
    <View style={styles.row}>
      <ZorbelcView viewStyle={styles.head} onClick={onOpen}>
        <Avatar picture={writer?._display_avatar} size={34} fop="e,68,68" />
        <View style={styles.lines}>
          <View style={styles.line}>
            <ZorbelcText numberOfLines={1} style={styles.writer}>
              {t(writer?._hide_mobile_nickname ?? '')}
            </ZorbelcText>
            <ZorbelcText style={styles.note}>{dateformat(review.created, 'date')}</ZorbelcText>
          </View>
          <View style={styles.line} pointerEvents="none">
            <StarRating value={score} maxRate={5} size={starSize} disabled {...starColors} />
            <ZorbelcText style={styles.score}>{score}</ZorbelcText>
          </View>
        </View>
      </ZorbelcView>
      <ZorbelcView onClick={onOpen}>
        <ZorbelcText style={styles.text}>{t(name)}</ZorbelcText>
      </ZorbelcView>
      {images && images.length > 0 && (
        <View style={styles.pictures}>
          {images.map((picture, index) => (
            <ZorbelcView
              key={index}
              accessibilityLabel={`${t('查看大图')} ${index + 1}/${images.length}`}
              onClick={() => onPicture(picture)}
            >
              <ZorbelcImage src={qiniu(picture.key, 'e,200,200')} mode="aspectFill" style={pictureStyle} />
            </ZorbelcView>
          ))}
        </View>
      )}
      {reply && (
        <ZorbelcView viewStyle={styles.reply} onClick={onOpen}>
          <ZorbelcText numberOfLines={1} style={styles.note}>
            {t('商家回复')}
          </ZorbelcText>
          <ZorbelcText numberOfLines={replyLines} style={styles.replyText}>
            {t(reply.data?.name ?? '')}
          </ZorbelcText>
        </ZorbelcView>
      )}
    </View>
  );
}

/**
 * In the head, `lines` takes the width that the avatar leaves, and `writer` takes what the date
 * leaves, so a long name is cut and the date stays whole. The fixed height of `line` keeps both
 * lines equal whatever `starSize` is.
 */
const stylesFor = makeStyles((pm) => ({
  row: { gap: pm(gap.sm), paddingVertical: pm(gap.lg) },
  head: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  lines: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), height: pm(17) },
  writer: { ...font.small(pm), flex: 1 },
  note: font.tiny(pm, colors.textMuted),
  score: font.caption(pm, '#d1d1d1'),
  text: font.small(pm, colors.textStrong),
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.xs) },
  picture: { borderRadius: pm(radius.small), backgroundColor: colors.placeholder },
  reply: { gap: pm(2), padding: pm(gap.sm), borderRadius: pm(radius.small), backgroundColor: colors.field },
  replyText: font.caption(pm, colors.textSecondary),
}));
