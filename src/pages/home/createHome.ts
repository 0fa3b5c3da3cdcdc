import { definePage } from '../../runtime/definePage';
import { homeStore } from './home.store';
import { createStyles, HomeScreen } from './HomeScreen';

/** The home page stands under two slugs: its own, and that of the first tab. */
export const createHome = (slug: string, title: string) =>
  definePage({
    slug,
    title,
    template: 542956,
    workflowStoreOptionsFactory: homeStore,
    createStyles,
    Layout: HomeScreen,
  });
