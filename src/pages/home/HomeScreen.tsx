/*
 * Draws the home page as one GridView of cars, with everything above the cars passed in as its
 * header so that it scrolls away with them. The blocks load independently: menus, promotions, ads
 * and cars each have their own state field, and the first three hold their place until it is
 * filled. Top hands its whole props on to GuestNotice, Menus and Promotions, which only read
 * state. Touches go back to the store through on, mostly as topage with a page name in eventData
 * and, for a car, its uuid in eventData2.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Ticket from 'lucide-react-native/icons/ticket';
import Volume2 from 'lucide-react-native/icons/volume-2';
import { View } from 'react-native';
import type { Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { Include } from '../../runtime/Include';
import { colors, font, gap, makeStyles, radius, rowTile, tileRow } from '../../runtime/looks';
import { GridView, Image, Swiper, ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { CarCard } from '../common/cars/CarCard';
import { LanguageButtons } from '../common/languages/LanguageButtons';
// By their files: the start loads this page, and the kit's index would bring the whole kit along.
import { EmptyNotice } from '../common/views/EmptyNotice';
import { ListEnd } from '../common/views/ListEnd';
import { Page } from '../common/views/Page';
import { Unanswered } from '../common/views/Unanswered';
import { carPrice } from '../common/cars/price';
import AdBlock from './AdBlock';
import type { HomeProps } from './home.store';
import { SearchBar } from './SearchBar';

const NOTICE_AMBER = '#e8930c';
/**
 * Shared by the price, the text of the "more" pill and its arrow; the icon takes its colour as a
 * prop and not from the style sheet, hence a constant.
 */
const PROMOTION_RED = '#e5484d';

type Props = HomeProps & Styled<typeof createStyles>;

/**
 * The three slides differ in id alone. The text is written in renderItem, so a change of wording
 * is made there and not here.
 */
const noticeSlides = [{ id: 1 }, { id: 2 }, { id: 3 }];
const PLACES = [0, 1, 2];
/**
 * Fifteen places are three lines of five, at 60 wide 300 per line. The numbers 0 to 14 serve only
 * as React keys.
 */
const MENU_PLACES = Array.from({ length: 15 }, (_, place) => place);

export const createStyles = makeStyles((pm) => ({
  white: { backgroundColor: colors.white },
  languages: { paddingRight: pm(gap.md) },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    width: pm(320),
    height: pm(36),
    paddingLeft: pm(14),
    backgroundColor: '#fff8e6',
  },
  noticeSlides: { width: pm(260), height: pm(24), marginLeft: pm(gap.sm) },
  noticeText: { ...font.small(pm, '#a86a14'), lineHeight: pm(24) },
  menus: {
    ...tileRow(),
    rowGap: pm(gap.lg),
    paddingHorizontal: pm(gap.md),
    paddingVertical: pm(gap.lg),
  },
  menu: { ...rowTile, width: pm(60), height: pm(50), alignItems: 'center', justifyContent: 'space-between' },
  menuIcon: { width: pm(30), height: pm(30) },
  iconToCome: { borderRadius: pm(8), backgroundColor: colors.page },
  menuText: font.caption(pm, colors.textStrong),
  ad: {
    width: pm(320),
    height: pm(130),
    borderRadius: pm(radius.small),
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: pm(44),
    paddingHorizontal: pm(gap.md),
  },
  title: { ...font.heading(pm), flexShrink: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(3),
    height: pm(24),
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(12),
  },
  more: { backgroundColor: colors.redTint },
  moreText: font.caption(pm, PROMOTION_RED),
  coupons: { backgroundColor: colors.accent },
  couponsText: font.caption(pm, colors.white),
  promotions: { gap: pm(gap.sm), paddingHorizontal: pm(gap.md), paddingBottom: pm(gap.lg) },
  promotion: {
    width: pm(130),
    height: pm(130),
    borderRadius: pm(8),
    overflow: 'hidden',
    backgroundColor: colors.page,
  },
  promotionImage: { width: pm(130), height: pm(80), backgroundColor: colors.placeholder },
  promotionName: { ...font.smallBold(pm), marginTop: pm(6), paddingHorizontal: pm(gap.sm) },
  promotionPrice: { ...font.small(pm, PROMOTION_RED), paddingHorizontal: pm(gap.sm) },
}));

/**
 * Top mounts this only for users who are not logged in. The onChange string names neither an
 * action nor a state field, as nothing on this page depends on which slide is showing.
 */
function GuestNotice({ styles, on, t, pm }: Props) {
  return (
    <View style={styles.notice}>
      <Volume2 size={pm(16)} color={NOTICE_AMBER} strokeWidth={1.8} />
      <Swiper
        data={noticeSlides}
        autoplay
        autoplayDelay={8}
        autoplayLoop
        onChange={on('Swiper2:onChange::')}
        style={styles.noticeSlides}
        renderItem={() => (
          <ZorbelcText style={styles.noticeText} numberOfLines={1}>
            {t('登录后可享受低价买车、卖车服务~')}
          </ZorbelcText>
        )}
      />
    </View>
  );
}

/** Keeps the place of its usual three lines while the menus are on their way. */
function Menus({ state, styles, on, t }: Props) {
  const { menus } = state;
  if (menus?.length === 0) return null;
  return (
    <View style={[styles.menus, styles.white]}>
      {!menus &&
        MENU_PLACES.map((place) => (
          <View key={place} style={styles.menu}>
            <View style={[styles.menuIcon, styles.iconToCome]} />
          </View>
        ))}
      {menus?.map(({ id, data }) => (
        <ZorbelcView key={id} viewStyle={styles.menu} onClick={on('View20:onClick:topage:', { eventData: data.path })}>
          <Image source={qiniu(data.icon, 'e,120,120')} style={styles.menuIcon} />
          <ZorbelcText style={styles.menuText} numberOfLines={1}>
            {t(data.name ?? '')}
          </ZorbelcText>
        </ZorbelcView>
      ))}
    </View>
  );
}

/** Keeps its height while the promotions are on their way, so that the cars below don't jump. */
function Promotions({ state, styles, on, t, pm }: Props) {
  // As with the menus, a missing value means still loading and an empty array means there is
  // nothing to show, which takes the heading away as well. While loading, the heading's View stays
  // without its content and still takes its 44 of height. A tile is keyed by the promotion's id
  // but opens the car by car_info_uuid; the two must not be swapped. The picture is requested at
  // 260 by 160, twice the 130 by 80 it is drawn in.
  const { promo } = state;
  if (promo?.length === 0) return null;
  return (
    <View style={styles.white}>
      <View style={styles.heading}>
        {promo && (
          <>
            <ZorbelcText style={styles.title}>{t('限时促销车辆')}</ZorbelcText>
            <ZorbelcView
              viewStyle={[styles.pill, styles.more]}
              hitSlop={10}
              onClick={on('View149:onClick:topage:', { eventData: 'page2' })}
            >
              <ZorbelcText style={styles.moreText}>{t('查看更多')}</ZorbelcText>
              <ChevronRight size={pm(11)} color={PROMOTION_RED} />
            </ZorbelcView>
          </>
        )}
      </View>
      <ZorbelcScrollView scrollX showScrollbar={false} contentContainerStyle={styles.promotions}>
        {promo
          ? promo.map(({ id, car_info_uuid: uuid, img, series_name: name, price }) => (
              <ZorbelcView
                key={id}
                viewStyle={styles.promotion}
                onClick={on('View144:onClick:topage:', { eventData: 'car_detail', eventData2: uuid })}
              >
                <Image source={qiniu(img, 'e,260,160')} style={styles.promotionImage} />
                <ZorbelcText style={styles.promotionName} numberOfLines={1}>
                  {t(name ?? '')}
                </ZorbelcText>
                <ZorbelcText style={styles.promotionPrice} numberOfLines={1}>
                  {carPrice(price, t)}
                </ZorbelcText>
              </ZorbelcView>
            ))
          : PLACES.map((place) => <View key={place} style={styles.promotion} />)}
      </ZorbelcScrollView>
    </View>
  );
}

function Top(props: Props) {
  // The ad's outer View is drawn even without includes, so its 130 of height is reserved from the
  // start. The Include inside waits, because the ad block reads its context once in onLoad to get
  // its slug and style. SearchBar gets no keyword and no onButton here, so its field is blank and
  // a touch on the field opens the search page.
  const { state, styles, on, t, pm } = props;
  return (
    <>
      <View style={styles.white}>
        <LanguageButtons
          style={styles.languages}
          onTibetan={on('View124:onClick:切换语言:', { eventData: 'bur' })}
          onChinese={on('View123:onClick:切换语言:', { eventData: 'zh-cn' })}
        />
        <SearchBar
          city={state.adcode_item}
          onCity={on('View7:onClick:topage:', { eventData: 'city_select' })}
          onSearch={on('View8:onClick:topage:', { eventData: 'search_page' })}
        />
      </View>
      {!state.isLogin && <GuestNotice {...props} />}
      <Menus {...props} />
      <View style={styles.ad}>
        {state.includes && <Include page={AdBlock} value={state.includes} onInput={on('Include1:input::includes')} />}
      </View>
      <Promotions {...props} />
      <View style={styles.heading}>
        <ZorbelcText style={styles.title}>{t('精选车源')}</ZorbelcText>
        <ZorbelcView
          viewStyle={[styles.pill, styles.coupons]}
          hitSlop={10}
          onClick={on('View169:onClick:topage:', { eventData: 'qorcoupon_list' })}
        >
          <Ticket size={pm(13)} color={colors.white} />
          <ZorbelcText style={styles.couponsText}>{t('领券中心')}</ZorbelcText>
        </ZorbelcView>
      </View>
    </>
  );
}

export function HomeScreen(props: Props) {
  // The grid stays mounted while the cars load, since replacing it would take the header away too.
  // The empty slot therefore has to tell the cases apart: isCar without a failure means the search
  // found nothing, and Unanswered covers both waiting and failing, with hasFailed to tell which.
  const { state, on, pm } = props;
  return (
    <Page title="首页" background={colors.field} isReady={state.isReady} scrolls={false}>
      <GridView
        data={state.carData}
        renderItem={({ item: car }) => (
          <CarCard
            isBrief
            car={car}
            onClick={on('View88:onClick:topage:', { eventData: 'car_detail', eventData2: car.uuid })}
          />
        )}
        estimatedItemSize={pm(110)}
        refresherEnabled
        refresherTriggered={state.refresherTriggered}
        onRefresherRefresh={on('ScrollView6:onRefresherRefresh:handlePullRefresh:')}
        onScrollToLower={on('ScrollView6:onScrollToLower:handleScrollToLower:')}
        header={<Top {...props} />}
        empty={
          state.isCar && !state.hasFailed ? (
            <EmptyNotice picture="car" text="暂时没有符合条件的车源" />
          ) : (
            <Unanswered hasFailed={state.hasFailed} />
          )
        }
        footer={<ListEnd isGrowing={state.isGrowing} />}
      />
    </Page>
  );
}
