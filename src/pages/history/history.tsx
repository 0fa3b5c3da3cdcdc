/*
 * Joins the history store, styles and screen into one page definition under its slug and template.
 */
import { definePage } from '../../runtime/definePage';
import { historyStore } from './history.store';
import { createStyles, HistoryScreen } from './HistoryScreen';

export default definePage({
  slug: 'app_usedcar-page7',
  title: '浏览记录',
  template: 542962,
  workflowStoreOptionsFactory: historyStore,
  createStyles,
  Layout: HistoryScreen,
});
