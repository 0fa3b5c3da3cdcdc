/*
 * Shows the favourites as rows that can be ticked, with a button below that starts the comparison.
 * The store holds all state: a tap sends the row's id to it, and the new `check` comes back as
 * another icon. The action names inside the strings given to `on` must match those of the store.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, makeStyles } from '../../runtime/looks';
import { GridView, ZorbelcSvgXml } from '../../runtime/views';
import { fillSvgColor } from '../../widgets/Checkbox';
import { AccentTabs, BottomBar, Button, EmptyNotice, FailedNotice, Page } from '../common/views';
import { CarRow } from '../common/cars/CarRow';
import { chooseCarsStore, type ChooseCarsProps } from './chooseCars.store';

type Props = ChooseCarsProps & Styled<typeof createStyles>;

/**
 * The mark is wound against the disc, so it is left as a hole through which the row's background
 * shows. The path has no fill of its own, unlike the grey one below.
 */
const ticked =
  '<svg viewBox="0 0 24 24"><path d="M12 1a11 11 0 1 0 0 22 11 11 0 0 0 0-22Zm5.9 8.3-6.9 7a1.3 1.3 0 0 1-1.9 0l-3-3.1a1.3 1.3 0 0 1 1.9-1.8l2.1 2.1 5.9-6a1.3 1.3 0 0 1 1.9 1.8Z"/></svg>';
const unticked =
  '<svg viewBox="0 0 24 24"><path fill="#c5cad3" d="M12 1a11 11 0 1 0 0 22 11 11 0 0 0 0-22Zm0 1.5a9.5 9.5 0 1 1 0 19 9.5 9.5 0 0 1 0-19Z"/></svg>';
/**
 * A single tab whose id equals the fixed `value` in the layout, so it always looks chosen and
 * serves as a heading.
 */
const tabs = [{ id: 'key_0', name: '我的收藏' }];

const createStyles = makeStyles((pm) => ({
  check: { width: pm(28) },
  end: { height: pm(10) },
}));

/**
 * `scrolls` is off because `GridView` does the scrolling and the pull. Once the page is ready, an
 * empty `collectData` means no favourites, and null means that they could not be loaded.
 */
function Layout({ state, styles, on, pm }: Props) {
  return (
    <Page
      title="选择车辆对比"
      isReady={state.isReady}
      scrolls={false}
      bottom={
        state.isReady && (
          <BottomBar>
            <Button caption="开始对比车辆" onClick={on('View37:onClick:topage:', { eventData: 'comparison_detail' })} />
          </BottomBar>
        )
      }
    >
      <GridView
        data={state.collectData}
        renderItem={({ item: { id, data } }) => (
          <CarRow
            car={data.car_info_uuid__toone}
            isTicked={data.check}
            before={
              <View style={styles.check}>
                <ZorbelcSvgXml
                  xml={fillSvgColor(data.check ? ticked : unticked, colors.accent)}
                  style={{ width: pm(18), height: pm(18) }}
                />
              </View>
            }
            onClick={on('View97:onClick:选择车辆:', { eventData: id })}
          />
        )}
        estimatedItemSize={pm(107)}
        refresherEnabled
        refresherTriggered={state.refresherTriggered}
        onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        header={<AccentTabs tabs={tabs} value="key_0" />}
        empty={state.collectData ? <EmptyNotice picture="car" text="您还未收藏心仪车辆哦~" /> : <FailedNotice />}
        footer={<View style={styles.end} />}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-comparison',
  title: '选择车辆对比',
  template: 571204,
  workflowStoreOptionsFactory: chooseCarsStore,
  createStyles,
  Layout,
});
