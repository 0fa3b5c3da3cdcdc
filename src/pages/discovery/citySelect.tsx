/*
 * Lets the user choose a city. A bar on top names the chosen city and the located one; below it, a
 * single scrolling grid holds the popular cities, a letter index and the cities grouped by letter.
 * Both kinds of city block are drawn by the same component and send the tapped city to the same
 * store handler, and the chosen city in the state decides which names are highlighted.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { GridView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { City } from '../common/places/city';
import { Page, Unanswered } from '../common/views';
import { citySelectStore, type CitySelectProps } from './citySelect.store';
import { LetterIndex } from '../common/letters/LetterIndex';

type Props = CitySelectProps & Styled<typeof createStyles>;

/**
 * City tiles have fixed widths and wrap. Four quarters take 276 plus three small gaps, three
 * thirds take 283.8 plus two. If `gap.sm` or `gap.md` grows so that a row no longer fits, its last
 * tile drops to the next line.
 */
const createStyles = makeStyles((pm) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: pm(gap.lg),
    height: pm(44),
    paddingHorizontal: pm(gap.md),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  current: { ...font.body(pm, colors.textSecondary), flexShrink: 1 },
  currentCity: { fontWeight: 'bold', color: colors.red },
  missing: { fontWeight: 'normal', color: colors.red },
  located: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(4),
    height: pm(40),
    maxWidth: pm(130),
    paddingLeft: pm(gap.sm),
  },
  locatedCity: { ...font.body(pm, colors.textStrong), flexShrink: 1 },
  heading: { ...font.largeBold(pm), marginTop: pm(16), marginBottom: pm(gap.sm), paddingHorizontal: pm(gap.md) },
  cities: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.sm), paddingHorizontal: pm(gap.md) },
  city: {
    height: pm(36),
    paddingHorizontal: pm(4),
    borderRadius: pm(6),
    backgroundColor: colors.pageLight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  quarter: { width: pm(69) },
  third: { width: pm(94.6) },
  cityName: font.small(pm, colors.textStrong),
  chosen: { color: colors.blue, fontWeight: 'bold' },
  end: { paddingTop: pm(30) },
}));

/**
 * The chosen and the located city are independent, and either may be missing. A missing one is
 * replaced by a message in red, normal weight. The chosen city is red as well, so there only the
 * weight differs. Tapping the located side runs `loadUserPosition`, whether or not a position is
 * known.
 */
function CurrentCity({ state, styles, on, t, pm }: Props) {
  const { adcode_item: current, userCity: located } = state;
  return (
    <View style={styles.bar}>
      <ZorbelcText style={styles.current} numberOfLines={1}>
        {t('当前：')}
        <ZorbelcText style={[styles.currentCity, !current && styles.missing]}>
          {t(current?.name ?? '未选择，请重新选择')}
        </ZorbelcText>
      </ZorbelcText>
      <ZorbelcView viewStyle={styles.located} onClick={on('View2:onClick:loadUserPosition:', { eventData: 'select' })}>
        <MapPin size={pm(14)} color={located ? colors.blue : colors.red} />
        <ZorbelcText style={[styles.locatedCity, !located && styles.missing]} numberOfLines={1}>
          {t(located?.name ?? '定位失败')}
        </ZorbelcText>
      </ZorbelcView>
    </View>
  );
}

/**
 * `controlId` becomes the first part of the event string, which tells taps on popular cities from
 * taps in the letter groups. `width` is used as a key into the styles, so its values have to match
 * the style names.
 */
interface CitiesProps extends Props {
  cities: City[];
  controlId: string;
  width: 'quarter' | 'third';
}

/**
 * Cities are compared by code, not by object, so a chosen city that is both popular and in a
 * letter group is highlighted in both places. Without a chosen city the comparison is with
 * `undefined`, and no city that has a code is marked.
 */
function Cities({ cities, controlId, width, state, styles, on, t }: CitiesProps) {
  // The code is also the React key, so it has to be unique within one block. The same city in
  // another block does no harm.
  return (
    <View style={styles.cities}>
      {cities.map((city) => (
        <ZorbelcView
          key={city.code}
          viewStyle={[styles.city, styles[width]]}
          onClick={on(`${controlId}:onClick:selectCity:`, { eventData: city })}
        >
          <ZorbelcText
            style={[styles.cityName, city.code === state.adcode_item?.code && styles.chosen]}
            numberOfLines={1}
          >
            {t(city.name)}
          </ZorbelcText>
        </ZorbelcView>
      ))}
    </View>
  );
}

function CitySelectScreen(props: Props) {
  const { state, styles, on, t, pm } = props;
  // The page itself doesn't scroll, because the grid does and also handles the pull. Popular
  // cities and the letter index are the grid's header, so they scroll away with the groups.
  // `Unanswered` stands in while `city_data` is missing; an empty array is truthy and shows
  // nothing in its place.
  return (
    <Page title="城市选择" background={colors.white} scrolls={false} top={<CurrentCity {...props} />}>
      <GridView
        data={state.city_data}
        itemsKey="letter"
        estimatedItemSize={pm(200)}
        refresherEnabled
        refresherTriggered={state.refresherTriggered}
        onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        header={
          <>
            <ZorbelcText style={styles.heading}>{t('热门城市')}</ZorbelcText>
            <Cities {...props} cities={state.hot_city_data} controlId="View17" width="quarter" />
            <ZorbelcText style={styles.heading}>{t('字母索引')}</ZorbelcText>
            <LetterIndex
              letters={state.letter_index_data}
              active={state.active_letter}
              color={colors.blue}
              onLetter={(letter) => on('View12:onClick:toggleLetter:', { eventData: letter })}
            />
          </>
        }
        renderItem={({ item: { letter, items } }) => (
          <View>
            <ZorbelcText style={styles.heading}>{letter}</ZorbelcText>
            <Cities {...props} cities={items} controlId="View8" width="third" />
          </View>
        )}
        empty={state.city_data ? null : <Unanswered hasFailed={state.hasFailed} />}
        footer={<View style={styles.end} />}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-city_select',
  title: '城市选择',
  workflowStoreOptionsFactory: citySelectStore,
  createStyles,
  Layout: CitySelectScreen,
});
