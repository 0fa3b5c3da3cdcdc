/*
 * Lays out the place picker: a map with a fixed marker over its middle, and below it a panel with
 * the search field and the places found. The store sends the map somewhere through `state.center`
 * and `state.scale`, and the map reports its moves back through its events. Typing goes to
 * `onChange`, and a tap on a row to `clickItem` with the whole row. Until `state.ready` is set,
 * the page is told that it is not ready.
 */
import Check from 'lucide-react-native/icons/check';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcInput, ZorbelcScrollView, ZorbelcView } from '../../runtime/views';
import { ZorbelcMap } from '../../widgets/map/ZorbelcMap';
import { EmptyNotice, FailedNotice, Line, Page } from '../common/views';
import { addressPickerStore, type AddressPickerProps } from './addressPicker.store';
import { CentreMarker } from './CentreMarker';
import { MAP_ACCENT } from './mapAccent';
import type { PlaceRow } from './placeRows';

/**
 * `Styled` adds the `styles` prop, which matches the `createStyles` handed to `definePage`; the
 * components here do not call it themselves.
 */
type Props = AddressPickerProps & Styled<typeof createStyles>;

/**
 * The panel's negative margin draws its rounded corners over the foot of the map. Its `minHeight`
 * is what makes the map give way: 320 and 180 less the overlap of 10 need 490, so with room for
 * 400 the map shrinks to 230 and the panel keeps 180. In a row the distance keeps its width and
 * the address takes what is left.
 */
const createStyles = makeStyles((pm) => ({
  // The map gives way to the keyboard, so that the field and its first rows stay in view.
  mapArea: { height: pm(320), flexShrink: 1 },
  fill: { flex: 1 },
  panel: {
    flex: 1,
    minHeight: pm(180),
    marginTop: -pm(10),
    borderTopLeftRadius: pm(radius.card),
    borderTopRightRadius: pm(radius.card),
    backgroundColor: colors.white,
  },
  input: {
    height: pm(34),
    margin: pm(gap.lg),
    marginBottom: pm(4),
    borderRadius: pm(radius.small),
    backgroundColor: colors.field,
    fontSize: pm(13),
    textAlign: 'center',
  },
  list: { paddingHorizontal: pm(gap.lg), paddingBottom: pm(50) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.md),
    minHeight: pm(60),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  title: font.large(pm),
  details: { flexDirection: 'row', alignItems: 'center', gap: pm(6), marginTop: pm(3) },
  distance: { ...font.caption(pm, colors.textMuted), flexShrink: 0 },
  bar: { width: 1, height: pm(9), backgroundColor: colors.border },
  address: { ...font.caption(pm, colors.textMuted), flex: 1 },
}));

/**
 * The tick compares ids, not objects: a new search puts other row objects into the state, and the
 * chosen place would lose its tick. The whole row is sent with the tap, as the store keeps it in
 * storage and needs its location.
 */
const Row = ({ row, state, styles, on, pm }: Props & { row: PlaceRow }) => (
  <ZorbelcView viewStyle={styles.row} onClick={on('View4:onClick:clickItem:', { eventData: row })}>
    <View style={styles.fill}>
      <Line text={row.title} style={styles.title} />
      <View style={styles.details}>
        <Line text={row._distance} style={styles.distance} />
        <View style={styles.bar} />
        <Line text={row.address} style={styles.address} />
      </View>
    </View>
    {state.selectAddress?.id === row.id && <Check size={pm(20)} color={MAP_ACCENT} />}
  </ZorbelcView>
);

function AddressPickerScreen(props: Props) {
  const { state, styles, on, t } = props;
  // `state.center` is spread into the map as its coordinates and is empty until the store places
  // the user. The marker lies in the same area as the map, after it, and so is drawn on top. A
  // notice appears only when there are no rows: the failure one, which can start `explore` again,
  // or the one for nothing found. After a failed search with older rows still in the state, those
  // rows stay on view.
  return (
    <Page title="选择地址" background={colors.white} accent={MAP_ACCENT} isReady={state.ready} scrolls={false}>
      <View style={styles.mapArea}>
        <ZorbelcMap
          darurMode="amap-sdk"
          {...state.center}
          scale={state.scale}
          style={styles.fill}
          onDarurCameraMove={on('Map1:onDarurCameraMove:onDarurCameraMove:')}
          onInit={on('Map1:onInit:onInit:')}
        />
        <CentreMarker {...state.extraStyle} />
      </View>
      <View style={styles.panel}>
        <ZorbelcInput
          value={state.keyword}
          placeholder={t('搜索地点')}
          confirmType="search"
          style={styles.input}
          onChange={on('NativeInput1:onChange:onChange:')}
        />
        <ZorbelcScrollView style={styles.fill} contentContainerStyle={styles.list}>
          {state.items.map((row) => (
            <Row key={row.id} {...props} row={row} />
          ))}
          {state.items.length === 0 &&
            (state.hasFailed ? (
              <FailedNotice top={gap.md} onRetry={on('View1:onClick:explore:')} />
            ) : (
              <EmptyNotice text="没有找到相关地点" picture="none" top={50} />
            ))}
        </ZorbelcScrollView>
      </View>
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorlbs_selectaddress',
  title: '选择地址',
  workflowStoreOptionsFactory: addressPickerStore,
  createStyles,
  Layout: AddressPickerScreen,
});
