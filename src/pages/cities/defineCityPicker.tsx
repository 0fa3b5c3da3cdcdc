/*
 * Builds the city picker pages, which differ only in slug and title and share one store factory
 * and one screen. The screen has a bar with the chosen and the located city, then one scrolling
 * grid whose header holds the popular cities and the letter index, followed by a block of chips
 * per letter. Taps go to the store as events, and the new choice comes back as `adcode_item`,
 * which updates the bar and the highlighted chips together.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { GridView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Page, Unanswered } from '../common/views';
import { cityPickerStore, type CityPickerProps } from './cityPicker.store';
import { ChipsHeading, CityChips } from './CityChips';
import { LetterIndex } from '../common/letters/LetterIndex';

/**
 * `styles` is the result of `createStyles`, which is handed to `definePage` along with the layout.
 */
type Props = CityPickerProps & Styled<typeof createStyles>;

/**
 * `missing` is listed after the normal style where it is used, so it overrides the colour and, for
 * the chosen city, the bold weight. Both texts can shrink, so a long name is cut to one line
 * instead of widening the bar.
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
  locatedCity: { ...font.body(pm, colors.textSecondary), flexShrink: 1 },
  end: { paddingTop: pm(30) },
}));

/**
 * The chosen city on the left is plain text. The located one on the right is a button: its
 * 'select' payload tells the store to search again and take the result as the choice. Without a
 * city, each side falls back to a red message, and the pin turns from blue to red.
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
 * The title is taken out of the props because the bar has no use for it; the rest is passed on
 * whole.
 */
function CityPickerScreen({ title, ...props }: Props & { title: string }) {
  const { state, styles, on, pm } = props;
  // Undefined while no city is chosen, so no chip is highlighted. Otherwise the same code goes to
  // the popular cities and the letter blocks, and a city listed in both is highlighted twice.
  const chosen = state.adcode_item?.code;
  // The page's own scrolling is off because the grid scrolls and handles the pull to refresh. The
  // popular cities and the letter index are in the grid's header, so they scroll along with the
  // list. `empty` tells two cases apart: null data means no answer yet or a failed load and shows
  // `Unanswered`, while an empty list shows nothing in its place.
  return (
    <Page title={title} background={colors.white} accent={colors.blue} scrolls={false} top={<CurrentCity {...props} />}>
      <GridView
        data={state.city_data}
        itemsKey="letter"
        estimatedItemSize={pm(200)}
        refresherEnabled
        refresherTriggered={state.refresherTriggered}
        onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        header={
          <>
            <CityChips
              heading="热门城市"
              cities={state.hot_city_data}
              width={69}
              chosen={chosen}
              onCity={(city) => on('View17:onClick:selectCity:', { eventData: city })}
            />
            <ChipsHeading text="字母索引" />
            <LetterIndex
              letters={state.letter_index_data}
              active={state.active_letter}
              color={colors.blue}
              onLetter={(letter) => on('View12:onClick:toggleLetter:', { eventData: letter })}
            />
          </>
        }
        renderItem={({ item: { letter, items } }) => (
          <CityChips
            heading={letter}
            cities={items}
            width={94.6}
            chosen={chosen}
            onCity={(city) => on('View8:onClick:selectCity:', { eventData: city })}
          />
        )}
        empty={state.city_data ? null : <Unanswered hasFailed={state.hasFailed} />}
        footer={<View style={styles.end} />}
      />
    </Page>
  );
}

/** The page on which the user chooses the city whose cars are shown. */
export const defineCityPicker = ({ slug, title }: { slug: string; title: string }) =>
  definePage({
    slug,
    title,
    workflowStoreOptionsFactory: cityPickerStore,
    createStyles,
    // This component is created once per page definition, not on each render, so React keeps its
    // identity and doesn't remount the screen. The title comes after the spread and so wins over a
    // prop of the same name.
    Layout: (props) => <CityPickerScreen {...props} title={title} />,
  });
