/*
 * Shows a promoter's first-level subordinates as one paged list without tabs. It leaves
 * `showsMobile` off, so the cards carry no mobile number.
 */
import { definePage } from '../../../runtime/definePage';
import { ListPage } from './ListPage';
import { SubUserCard } from './SubUserCard';
import { subUsersStore } from './subUsers.store';

export default definePage({
  slug: 'app_usedcar-qorpsp_user',
  title: '我的下级',
  workflowStoreOptionsFactory: subUsersStore,
  Layout: ({ state, on }) => (
    <ListPage
      title="我的下级"
      state={state}
      on={on}
      rowHeight={99}
      renderItem={({ item }) => <SubUserCard user={item} />}
    />
  ),
});
