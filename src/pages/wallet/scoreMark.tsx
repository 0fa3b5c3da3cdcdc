/*
 * Shows just the score badge on a white page, inside the safe area of the screen.
 */
import { SafeAreaView } from 'react-native-safe-area-context';
import { definePage } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import { defineStore } from '../../runtime/store';
import { ScoreBadge } from './ScoreBadge';

const Layout = () => (
  <SafeAreaView style={{ flex: 1, backgroundColor: colors.white }}>
    <ScoreBadge />
  </SafeAreaView>
);

export default definePage({
  slug: 'app_usedcar-qorwxscore_mark',
  title: '支付分标识',
  // The page has no state and no actions, but its definition still takes a store factory, so it
  // gets an empty one.
  workflowStoreOptionsFactory: () => defineStore({}, {}),
  Layout,
});
