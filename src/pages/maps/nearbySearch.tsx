/*
 * Shows a full-size map with a search bar floating over it. Typing just stores the keyword through
 * `handleChange`; the button starts the search, whose markers and centre come back through the
 * state. The spread of `centerLocation` gives the map its latitude and longitude, so a search that
 * finds a place also moves the map.
 */
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcInput } from '../../runtime/views';
import { ZorbelcMap } from '../../widgets/map/ZorbelcMap';
import { Button, Page } from '../common/views';
import { MAP_ACCENT } from './mapAccent';
import { nearbySearchStore } from './nearbySearch.store';

/**
 * `map` takes the whole page through `flex: 1`, and `bar` is positioned absolutely so that it
 * takes no height from it.
 */
const createStyles = makeStyles((pm) => ({
  map: { flex: 1 },
  bar: {
    position: 'absolute',
    top: pm(gap.md),
    left: pm(gap.md),
    right: pm(gap.md),
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: pm(4),
    borderWidth: 1,
    borderColor: MAP_ACCENT,
    borderRadius: pm(gap.sm),
    backgroundColor: colors.white,
  },
  input: { flex: 1, height: pm(38), paddingHorizontal: pm(gap.md), fontSize: pm(13) },
}));

export default definePage({
  slug: 'app_usedcar-qorlbs_tencent_surround_search',
  title: '周边搜索',
  workflowStoreOptionsFactory: nearbySearchStore,
  createStyles,
  // The page doesn't scroll, which leaves dragging to the map. The bar comes after the map in the
  // tree and is therefore drawn on top.
  Layout: ({ state, styles, on, t }) => (
    <Page title="周边搜索" accent={MAP_ACCENT} isReady={state.ready} scrolls={false}>
      <ZorbelcMap
        {...state.centerLocation}
        scale={19}
        markers={state.markers}
        style={styles.map}
        onMarkerTap={on('Map1:onMarkerTap:clickItem:')}
      />
      <View style={styles.bar}>
        <ZorbelcInput
          value={state.keyword}
          placeholder={t('输入文字搜索周边')}
          style={styles.input}
          onChange={on('NativeInput1:onChange:handleChange:')}
        />
        <Button
          caption="搜索"
          size="small"
          height={30}
          radius={radius.small}
          onClick={on('View2:onClick:getSurroundMarkers:')}
        />
      </View>
    </Page>
  ),
});
