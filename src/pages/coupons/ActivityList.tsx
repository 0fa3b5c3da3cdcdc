/*
 * Draws coupon activities as a paged list, each with a heading above a panel of its coupon models.
 * A tap is handed down as a function: the list turns a model into a `clickItem` handler with that
 * model as event data, and the block ties it to the model's card. A caller may also pass a cover,
 * which becomes the list's header while the rows are held back.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText } from '../../runtime/views';
import { Card, PagedList } from '../common/views';
import type { Activity, CouponModel } from './activity';
import type { ClaimCouponsProps } from './claimCoupons.store';
import { CouponCard } from './CouponCard';

/**
 * `claim(model)` runs during rendering and must only return the handler, never start the claim
 * itself.
 */
function ActivityBlock({ activity, claim }: { activity: Activity; claim: (model: CouponModel) => () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The models may be null or absent, which leaves the panel empty. The count is a ready field of
  // the row and is not worked out here.
  const { name, summary, _total_count, coupon_model_uuids__manytomany: models } = activity.data;
  return (
    <View>
      <View style={styles.header}>
        <ZorbelcText style={styles.name} numberOfLines={1}>
          {t(name ?? '')}
        </ZorbelcText>
        <ZorbelcText style={styles.count}>{phrase(t, '共${t1}张', _total_count)}</ZorbelcText>
        <ZorbelcText style={styles.summary} numberOfLines={1}>
          {t(summary ?? '')}
        </ZorbelcText>
      </View>
      <Card top={0} padding={gap.md}>
        <View style={styles.cards}>
          {models?.map((model) => (
            <CouponCard
              key={model.uuid}
              kind="model"
              terms={model.data}
              isActive={Boolean(model.can_get)}
              extra={model.data.includeinfo}
              caption={model.can_get ? '领取' : '不可领'}
              onCaptionClick={claim(model)}
            />
          ))}
        </View>
      </Card>
    </View>
  );
}

interface ActivityListProps extends Pick<ClaimCouponsProps, 'state' | 'on'> {
  /** Stands in the place of the activities, where there are any. */
  cover?: ReactElement | null;
}

/** The activities with their coupons to claim. */
export function ActivityList({ state, on, cover }: ActivityListProps) {
  // A cover needs activities to stand in for. With a cover and three activities the cover is shown
  // alone; with a cover and none, the ordinary list appears with its empty text.
  const isCovered = cover && state.items.length > 0;
  // Only a copy of the state loses its items, so the rows return as soon as the cover is gone.
  // `empty: null` keeps the empty text from appearing beneath the cover, and refresh, paging and
  // retry stay wired in both cases.
  return (
    <PagedList
      {...(isCovered
        ? { list: { ...state, items: [] }, header: cover, empty: null }
        : { list: state, empty: '暂无可领取的优惠券' })}
      rowHeight={200}
      renderItem={({ item }) => (
        <ActivityBlock activity={item} claim={(eventData) => on('View19:onClick:clickItem:', { eventData })} />
      )}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      onRetry={on('PagedList:onRetry:retry:')}
    />
  );
}

/**
 * The name is held to 55% of the width, so a long one still leaves room for the count and the
 * summary, which takes what remains.
 */
const stylesFor = makeStyles((pm) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: pm(6),
    paddingHorizontal: pm(gap.lg),
    paddingTop: pm(gap.lg),
    paddingBottom: pm(gap.sm),
  },
  name: { ...font.largeBold(pm), maxWidth: '55%' },
  count: font.caption(pm, colors.textSecondary),
  summary: { ...font.caption(pm, colors.textMuted), flex: 1, textAlign: 'right' },
  cards: { gap: pm(gap.sm) },
}));
