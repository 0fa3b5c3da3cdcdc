/*
 * Draws the favourites page as one scrolling list: status tabs on top, the member's cars in the
 * middle and the recommended cars as its footer. A button to compare cars floats above it. The
 * view keeps no state of its own; taps go to the store's actions by name, and null lists together
 * with the loading flags decide between waiting, empty and failed.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Heart from 'lucide-react-native/icons/heart';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { GridView, ViewForItem, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { AccentTabs, Button, EmptyNotice, FailedNotice, Page, Waiting } from '../common/views';
import { CarRow } from '../common/cars/CarRow';
import { favouritesStore, type FavouritesProps } from './favourites.store';

const HEART_RED = '#f44336';

/**
 * Styled adds the styles that createStyles makes; definePage receives both at the end.
 */
type Props = FavouritesProps & Styled<typeof createStyles>;

const FAILED = '加载失败，请下拉重试';

/**
 * The heart's negative margin gives back room taken by its padding, so the tap area outgrows the
 * icon without spreading the row. The button's shadow appends 59 to the accent colour as hex
 * alpha, 89 of 255 or about 35%, which needs that colour to be in six-digit hex form.
 */
const createStyles = makeStyles((pm) => ({
  heart: { padding: pm(gap.sm), margin: pm(-8) },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: pm(36),
    marginTop: pm(gap.md),
    paddingHorizontal: pm(gap.lg),
  },
  title: font.title(pm),
  more: { flexDirection: 'row', alignItems: 'center', gap: pm(3), height: pm(36) },
  moreText: font.small(pm, colors.textMuted),
  end: { height: pm(70) },
  /** Floats over the cars' pictures, and never over their texts. */
  compare: {
    position: 'absolute',
    left: pm(2 * gap.md + 1),
    bottom: pm(16),
    borderRadius: pm(19),
    boxShadow: `0 4px 14px ${colors.accent}59`,
  },
}));

/**
 * Null cars mean waiting while isCarMore is false and a failure once it is true; an empty array
 * means there are none. Cars from an earlier load stay visible during a reload, since the flag
 * counts only while carItem is null. The spacer of 70 at the end lets the last car scroll clear of
 * the floating button, whose top is at 16 + 38 = 54.
 */
function Recommendations({ state: { carItem, isCarMore }, styles, on, t, pm }: Props) {
  return (
    <>
      <View style={styles.heading}>
        <ZorbelcText accessibilityRole="header" style={styles.title}>
          {t('为您推荐')}
        </ZorbelcText>
        <ZorbelcView viewStyle={styles.more} onClick={on('View30:onClick:topage:', { eventData: 'page2' })}>
          <ZorbelcText style={styles.moreText}>{t('查看更多')}</ZorbelcText>
          <ChevronRight size={pm(13)} color={colors.textMuted} />
        </ZorbelcView>
      </View>
      {carItem?.map((car) => (
        <ViewForItem key={car.id} bagForItem={car}>
          <CarRow car={car} onClick={on('View34:onClick:topage:', { eventData: 'car_detail', eventData2: car.uuid })} />
        </ViewForItem>
      ))}
      {!carItem && !isCarMore && <Waiting />}
      {carItem?.length === 0 && <EmptyNotice picture="car" text="暂时没有符合条件的车源" />}
      {!carItem && isCarMore && <FailedNotice />}
      <View style={styles.end} />
    </>
  );
}

/**
 * The page's own scrolling is off because the GridView scrolls, taking the tabs and
 * recommendations with it. The tabs' handler names formData.data__car_status beside the action
 * 获取用户收藏信息, which reads its filters from that field.
 */
function Layout(props: Props) {
  const { state, styles, on, t, pm } = props;
  // Together these choose the text for an empty grid: [] says there are no favourites, null with
  // isCar true says loading failed, and null with isCar false shows the waiting sign.
  const { collectData, isCar } = state;
  return (
    <Page title="我的收藏" isReady={state.isReady} scrolls={false}>
      <GridView
        data={collectData}
        renderItem={({ item }) => (
          <CarRow
            car={item.data.car_info_uuid__toone}
            hasStatus
            after={
              <ZorbelcView
                viewStyle={styles.heart}
                accessibilityLabel={t('取消收藏')}
                onClick={on('View70:onClick:取消收藏:', { eventData: item })}
              >
                <Heart size={pm(18)} color={HEART_RED} fill={HEART_RED} />
              </ZorbelcView>
            }
          />
        )}
        estimatedItemSize={pm(107)}
        refresherEnabled
        refresherTriggered={state.refresherTriggered}
        onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        header={
          <AccentTabs
            tabs={state.tab}
            value={state.formData.data__car_status}
            onChange={on('VykappCloud1:input:获取用户收藏信息:formData.data__car_status')}
          />
        }
        empty={
          collectData || isCar ? (
            <EmptyNotice picture="none" top={50} text={collectData ? '您还未收藏心仪车辆哦~' : FAILED} />
          ) : (
            <Waiting />
          )
        }
        footer={<Recommendations {...props} />}
      />
      <Button
        caption="车辆对比"
        width={108}
        height={38}
        style={styles.compare}
        onClick={on('View73:onClick:topage:', { eventData: 'comparison' })}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-page4',
  title: '收藏主页',
  template: 542959,
  workflowStoreOptionsFactory: favouritesStore,
  createStyles,
  Layout,
});
