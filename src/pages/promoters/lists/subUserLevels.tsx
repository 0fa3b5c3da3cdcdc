/*
 * Shows a promoter's subordinates under one tab per level, with mobile numbers on the cards. The
 * tabs are read from the state instead of a constant because the store rewrites their counts after
 * a reply, and `activeTab` decides which level's rows it serves.
 */
import { definePage } from '../../../runtime/definePage';
import { colors } from '../../../runtime/looks';
import { AccentTabs } from '../../common/views';
import { ListPage } from './ListPage';
import { SubUserCard } from './SubUserCard';
import { subUserLevelsStore } from './subUsers.store';

export default definePage({
  slug: 'app_usedcar-qorpsp_userb',
  title: '我的下级',
  workflowStoreOptionsFactory: subUserLevelsStore,
  Layout: ({ state, on }) => (
    <ListPage
      title="我的下级"
      state={state}
      on={on}
      top={
        <AccentTabs
          tabs={state.tabs}
          value={state.activeTab}
          background={colors.pageLight}
          onChange={on('Tabs:input:refresh:activeTab')}
        />
      }
      rowHeight={99}
      renderItem={({ item }) => <SubUserCard user={item} showsMobile />}
    />
  ),
});
