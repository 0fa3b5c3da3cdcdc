/*
 * Shows the flash sale page: a scrolling bar of time slots above a paged list of what is on sale
 * in the chosen one. The layout reads everything from the state of flashListStore and sends taps,
 * refreshes and scrolling back to it through `on`, keeping no state of its own. Whether something
 * can be bought is decided for the whole slot, from the current slot's data, and handed to the
 * cards as a phase.
 */
import { ScrollView, View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcView } from '../../runtime/views';
import { Line, Page, PagedList } from '../common/views';
import { EntryCard } from './EntryCard';
import { flashListStore, type FlashListProps } from './flashList.store';

const FLASH_RED = '#ff0031';

function SlotBar({ state: { time_list, current_time }, on, pm }: FlashListProps) {
  const styles = stylesFor(pm);
  return (
    <View accessibilityRole="tablist">
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={styles.slots}
      >
        {time_list.map((slot) => {
          // Compared by uuid and not by object, so the mark survives a reload that replaces the
          // slot records. With no current slot nothing matches and no tab is raised.
          const isSelected = slot.uuid === current_time?.uuid;
          return (
            <ZorbelcView
              key={slot.uuid}
              accessibilityRole="tab"
              aria-selected={isSelected}
              viewStyle={[styles.slot, isSelected && styles.selected]}
              onClick={on('View15:onClick:clickCurrentTime:', { eventData: slot })}
            >
              <Line text={slot.data.name} style={font.title(pm, isSelected ? colors.text : colors.white)} />
              <Line
                text={slot.data._display_state}
                style={font.tiny(pm, isSelected ? FLASH_RED : 'rgba(255, 255, 255, 0.8)')}
              />
            </ZorbelcView>
          );
        })}
      </ScrollView>
    </View>
  );
}

function Layout(props: FlashListProps) {
  const { state, on } = props;
  // The empty object covers the time before a slot is chosen: both fields are then undefined and
  // the phase comes out as 'waiting'. A slot with is_buy set is 'open' whatever its caption says.
  const { is_buy, _display_state } = state.current_time?.data ?? {};
  // Of a slot that can't be bought from, only the caption tells whether it is over.
  const closed = _display_state === '已结束' ? 'ended' : 'waiting';
  // Without slots `top` is false and no bar is drawn. The page's own scrolling is off because
  // PagedList handles the refresh and reaching the end.
  return (
    <Page
      title="秒杀列表"
      theme="dark"
      headerColor={FLASH_RED}
      accent={colors.red}
      scrolls={false}
      top={state.time_list.length > 0 && <SlotBar {...props} />}
    >
      <PagedList
        list={state}
        rowHeight={240}
        renderItem={({ item: event }) => (
          <>
            {event.data.tomany__qorkill_event_product__event_uuid?.map((entry) => (
              <EntryCard
                key={entry.id}
                entry={entry}
                event={event}
                phase={is_buy ? 'open' : closed}
                onClick={on('View5:onClick:clickItem:', { eventData: entry })}
              />
            ))}
          </>
        )}
        onRetry={on('PagedList:onRetry:retry:')}
        onRefresh={on('ScrollView2:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView2:onScrollToLower:handleScrollToLower:')}
      />
    </Page>
  );
}

/**
 * The chosen slot widens from 50 to 90 units and takes the page colour, so it looks joined to the
 * list below.
 */
const stylesFor = makeStyles((pm) => ({
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: FLASH_RED },
  slots: { gap: pm(2), paddingHorizontal: pm(gap.md) },
  slot: { width: pm(50), height: pm(50), alignItems: 'center', justifyContent: 'center' },
  selected: {
    width: pm(90),
    borderTopLeftRadius: pm(radius.card),
    borderTopRightRadius: pm(radius.card),
    backgroundColor: colors.page,
  },
}));

export default definePage({
  slug: 'app_usedcar-qorkill_seckilllist',
  title: '秒杀列表',
  workflowStoreOptionsFactory: flashListStore,
  Layout,
});
