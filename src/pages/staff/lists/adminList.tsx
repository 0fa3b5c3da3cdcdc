/*
 * Puts a staff list page together: controls on top, paged cards below, and the filter panel over
 * the cards while `showPopup` is set. `adminList` returns the store factory and the layout for one
 * kind, ready to be spread into a page definition.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '../../../runtime/looks';
import { Page, PagedList } from '../../common/views';
import { adminListStore, type AdminListProps } from './adminList.store';
import { FilterPanel } from './FilterPanel';
import { ListControls } from './ListControls';
import type { ListKind } from './listKind';
import { CARD_HEIGHT, RecordCard } from './RecordCard';

/**
 * The page does not scroll, as `PagedList` scrolls by itself and reports when its end is reached.
 * The panel comes after the list and fills the same area, so it lies on top, while the list stays
 * mounted beneath it. The controls are in the `top` slot, outside that area.
 */
function AdminListScreen(props: AdminListProps & { kind: ListKind }) {
  const { state, on, kind } = props;
  return (
    <Page
      title={`${state.currentNavBarTitle}管理`}
      background={colors.pageGrey}
      accent={colors.blue}
      scrolls={false}
      top={<ListControls {...props} />}
    >
      {/* A screen reader must not reach the cards' buttons through the panel. */}
      <View aria-hidden={state.showPopup} style={StyleSheet.absoluteFill}>
        <PagedList
          list={state}
          rowHeight={CARD_HEIGHT}
          renderItem={({ item }) => <RecordCard row={item} hasPreview={Boolean(kind.preview)} on={on} />}
          onRefresh={on('ScrollView2:onRefresherRefresh:handlePullRefresh:')}
          onEnd={on('ScrollView2:onScrollToLower:handleScrollToLower:')}
          onRetry={on('PagedList:onRetry:retry:')}
        />
      </View>
      {state.showPopup && <FilterPanel {...props} />}
    </Page>
  );
}

/** The store and the screen of one of the staff's lists. */
export const adminList = (kind: ListKind) => ({
  workflowStoreOptionsFactory: adminListStore(kind),
  Layout: (props: AdminListProps) => <AdminListScreen {...props} kind={kind} />,
});
