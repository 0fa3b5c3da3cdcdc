/*
 * Draws the page on which a buyer reviews an ordered item: the item with its tags, text and
 * pictures, then the star rows, then the submit button. All data comes from the state of
 * `reviewFormStore`, and each gesture goes back to it through `on`, so nothing here keeps a state
 * of its own. `ReviewFormScreen` hands its whole props down to `ReviewCard` and `ScoreRow`, which
 * pick what they need. The styles reserve room for parts that load later.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcInput, ZorbelcText } from '../../runtime/views';
import { StarRating } from '../../widgets/StarRating';
import { PictureTiles } from '../common/pictures';
import { starColors } from '../common/reviews/ReviewRow';
import { BottomBar, Button, Card, Chip, Page } from '../common/views';
import { ProductLine } from './ProductLine';
import { reviewFormStore, type ReviewFormProps } from './reviewForm.store';
import { reviewLook } from './reviewLook';

type Props = ReviewFormProps & Styled<typeof createStyles>;

/**
 * Turns a score from 1 to 5 into its word by taking one off for the index: 1 reads entry 0, '非常差',
 * and 5 reads entry 4, '非常好'. The order of the words is therefore the scale itself.
 */
const getPoints = (score: number) => ['非常差', '差', '一般', '好', '非常好'][score - 1];

const createStyles = makeStyles((pm) => ({
  note: font.caption(pm, colors.textMuted),
  // These two keep their room, so that the text field stays where it is when they arrive.
  item: { minHeight: pm(50) },
  tags: { minHeight: pm(26), flexDirection: 'row', flexWrap: 'wrap', gap: pm(6), marginVertical: pm(gap.lg) },
  text: { minHeight: pm(60), padding: 0, fontSize: pm(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.lg), minHeight: pm(36) },
  caption: { ...font.small(pm), width: pm(66) },
}));

/**
 * Carries the page's props as well, because the row takes `styles` and `t` from them instead of
 * making its own.
 */
type ScoreRowProps = Props & { caption?: string; score: number; onChange: (score: number) => void };

/**
 * One line of stars between its caption and the word for the score. The caption is also the label
 * of the stars, and falls back to an empty text for a criterion without a name. The row shows only
 * the `score` it is given, so a tap changes the stars once the store has taken the new value.
 */
function ScoreRow({ caption = '', score, onChange, styles, t }: ScoreRowProps) {
  return (
    <View style={styles.row}>
      <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
      <StarRating value={score} size={15} spacing={gap.md} label={t(caption)} {...starColors} onChange={onChange} />
      <ZorbelcText style={styles.note}>{t(getPoints(score))}</ZorbelcText>
    </View>
  );
}

/**
 * `orderitem` can still be missing while this draws, so only its inner part is conditional: the
 * surrounding view stays and holds 50 units of height. A tag is highlighted when its `uuid` is in
 * `tag_uuids`; its `id` serves only as the key.
 */
function ReviewCard({ state, styles, on, t }: Props) {
  const { orderitem } = state;
  return (
    <Card>
      <View style={styles.item}>
        {orderitem && (
          <ProductLine name={orderitem.data.product_name} image={orderitem.data.product_image}>
            <ZorbelcText style={styles.note}>{dateformat(orderitem.created, 'datetime')}</ZorbelcText>
          </ProductLine>
        )}
      </View>
      <View style={styles.tags}>
        {state.tags.map((tag) => (
          <Chip
            key={tag.id}
            caption={tag.data.name ?? ''}
            color={colors.accent}
            isChosen={state.tag_uuids.includes(tag.uuid)}
            onClick={on('View65:onClick:clickTag:', { eventData: tag })}
          />
        ))}
      </View>
      <ZorbelcInput
        rows={3}
        value={state.formData.content}
        placeholder={t('请输入你的评价')}
        style={styles.text}
        onChange={on('NativeTextarea1:onChange:onNameChange:')}
      />
      <PictureTiles
        images={state.images}
        onUpload={on('UploadContainer2:onResponse:handleUploadResponse:')}
        onDelete={on('View52:onClick:handleDeleteImage:')}
        onOpen={on('View51:onClick:clickImageEnlarge:')}
      />
    </Card>
  );
}

/**
 * The submit button exists only once `state.ready` is true, so a form whose item has not loaded
 * cannot be sent from here. In both uses of `ScoreRow` the spread props come first, so that the
 * row's own caption, score and handler win over them. The card of criteria is left out when there
 * are none, and each of its rows reports its index, by which the store finds the score to change.
 */
function ReviewFormScreen(props: Props) {
  const { state, styles, on, t } = props;
  return (
    <Page
      title="评价晒单"
      {...reviewLook}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        state.ready && (
          <BottomBar>
            <Button caption="提交" height={34} onClick={on('View44:onClick:submit:')} />
          </BottomBar>
        )
      }
    >
      <ReviewCard {...props} />
      <Card>
        <ScoreRow
          {...props}
          caption="商品评价"
          score={state.formData.score}
          onChange={on('VykappCloud3:input::formData.score')}
        />
      </Card>
      {state.items.length > 0 && (
        <Card title="五芒星评星" after={<ZorbelcText style={styles.note}>{t('评分将以五芒星图呈现')}</ZorbelcText>}>
          {state.items.map(({ name, score }, index) => (
            <ScoreRow
              key={index}
              {...props}
              caption={name}
              score={score}
              onChange={on('VykappCloud6:input:score:', { eventData: index })}
            />
          ))}
        </Card>
      )}
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorreview_create',
  title: '评价晒单',
  workflowStoreOptionsFactory: reviewFormStore,
  createStyles,
  Layout: ReviewFormScreen,
});
