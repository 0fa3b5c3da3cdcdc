/*
 * Draws the list of the member's cars, a card for each, and below it a bar for adding another. A
 * card gets all props of the page along with its car, and its buttons send that car as `eventData`
 * to the action named in their event strings. What a tap leads to is decided in `myCarsStore`;
 * here is only the drawing.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { filters } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { DisplayDate } from '../../runtime/views';
import type { Vehicle } from '../common/cars/saleRecords';
import { BottomBar, Button, Card, Divider, EmptyNotice, Page, PagedList, ValueRow } from '../common/views';
import { myCarsStore, type MyCarsProps } from './myCars.store';
import { namesOf } from '../common/cars/namesOf';

/**
 * `Styled` adds the `styles` that the card reads, so `createStyles` is also handed to `definePage`
 * below.
 */
type Props = MyCarsProps & Styled<typeof createStyles>;

const createStyles = makeStyles((pm) => ({
  footer: { flexDirection: 'row', alignItems: 'center', gap: pm(6), paddingTop: pm(2) },
  created: { ...font.tiny(pm, colors.textMuted), flex: 1, marginRight: pm(gap.xs) },
}));

/**
 * Shared by the three buttons of a card, which stand in one row with the date. `as const` keeps
 * `size` the literal 'small' instead of any string.
 */
const small = { size: 'small', width: 50, height: 26, fontSize: 11 } as const;

function VehicleCard({ car, styles, on, t }: Props & { car: Vehicle }) {
  const { brand, series, model } = namesOf(car.data);
  // The caption is React's key as well, so no two rows may have the same one.
  const rows = [
    { caption: '品牌：', value: brand, lines: 2 },
    { caption: '车系：', value: series, lines: 1 },
    { caption: '车型：', value: model, lines: 1 },
    { caption: '车牌：', value: car.data.license_plate, lines: 2 },
    { caption: '里程：', value: car.data.mileage, lines: 2 },
    { caption: '上牌时间：', value: filters.dateformat(car.data.plate_time, 'date'), lines: 1 },
  ];
  // The actions read the car from `context.eventData`, so all three buttons can share this one
  // object.
  const tap = { eventData: car };
  return (
    <Card title={`${t('编号 ')}${car.id}`} titleGap={2}>
      {rows.map((row) => (
        <ValueRow key={row.caption} {...row} captionWidth={64} />
      ))}
      <Divider />
      <View style={styles.footer}>
        <DisplayDate value={car.created} format="datetime" numberOfLines={1} style={styles.created} />
        <Button {...small} caption="选择" kind="outlined" onClick={on('NativeButton6:onClick:previewItem:', tap)} />
        <Button {...small} caption="编辑" kind="plain" onClick={on('NativeButton4:onClick:clickItem:', tap)} />
        <Button {...small} caption="删除" kind="plain" onClick={on('NativeButton3:onClick:deleteItem:', tap)} />
      </View>
    </Card>
  );
}

function MyCarsScreen(props: Props) {
  const { state, on } = props;
  // The page itself does not scroll; the list takes the events for refresh, end and retry. Their
  // actions are not written out in `myCarsStore`: they come with the `pagedList` that it spreads.
  // The bar for a new car waits for `state.ready`.
  return (
    <Page
      title="我的车辆"
      scrolls={false}
      bottom={
        state.ready && (
          <BottomBar>
            <Button caption="新增车辆" onClick={on('View24:onClick:clickCreate:')} />
          </BottomBar>
        )
      }
    >
      <PagedList
        list={state}
        rowHeight={160}
        renderItem={({ item }) => <VehicleCard {...props} car={item} />}
        empty={<EmptyNotice picture="car" />}
        onRefresh={on('ScrollView2:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView2:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-my_car',
  title: '我的车辆',
  workflowStoreOptionsFactory: myCarsStore,
  createStyles,
  Layout: MyCarsScreen,
});
