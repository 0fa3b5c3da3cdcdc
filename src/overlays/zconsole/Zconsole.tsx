/*
 * Shows a debugging console with a row of tabs above the body of the chosen one. A press on a tab
 * stores its entry from `tabs`, and the component in that entry is then drawn. A separate button
 * at the end of the row asks for confirmation, turns off log saving and closes the app.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { disableSaveLog } from '../../net/logStore';
import { exitApp } from '../../platform/exitApp';
import { useInsets } from '../../runtime/insets';
import { colors } from '../../runtime/looks';
import { showModal } from '../../runtime/showModal';
import { Touchable } from '../../runtime/views/Touchable';
import { BarButton } from './Bar';
import { ZconsoleAbout } from './ZconsoleAbout';
import { ZconsoleCtrans } from './ZconsoleCtrans';
import { ZconsoleLog } from './ZconsoleLog';
import { ZconsoleNetwork } from './ZconsoleNetwork';
import { ZconsoleStorage } from './ZconsoleStorage';

/**
 * The first entry is the one open at the start. Kept outside the component so that its entries
 * stay the same objects between renders.
 */
const tabs = [
  { key: 'log', label: '日志', Tab: ZconsoleLog },
  { key: 'network', label: '网络', Tab: ZconsoleNetwork },
  { key: 'storage', label: '存储', Tab: ZconsoleStorage },
  { key: 'ctrans', label: '翻译', Tab: ZconsoleCtrans },
  { key: 'about', label: '关于', Tab: ZconsoleAbout },
];

async function disableConsole() {
  const { confirm } = await showModal({
    title: '提示',
    content: 'zConsole 禁用成功！App 下次启动时自动关闭调试',
    confirmText: '立即退出',
  });
  // Without a confirmation neither call below is made.
  if (!confirm) return;
  // Has to come before the exit, after which nothing more may run.
  disableSaveLog();
  exitApp();
}

export function Zconsole() {
  // Holds the entry itself, so the chosen tab is found by comparing objects rather than keys.
  const [chosen, setChosen] = useState(tabs[0]);
  const { bottom } = useInsets();
  // JSX needs a capitalised name to treat this as a component. Only the chosen tab is mounted, so
  // switching away drops that tab's local state, such as an expanded network row.
  const { Tab } = chosen;
  return (
    <View style={[styles.root, { paddingBottom: bottom }]}>
      <View style={styles.tabs}>
        {tabs.map((tab) => (
          <Touchable
            key={tab.key}
            accessibilityRole="tab"
            aria-selected={tab === chosen}
            style={[styles.tab, tab === chosen && styles.chosenTab]}
            onPress={() => setChosen(tab)}
          >
            <Text style={styles.tabText}>{tab.label}</Text>
          </Touchable>
        ))}
        <View style={styles.disable}>
          <BarButton title="禁用调试" onPress={() => void disableConsole()} />
        </View>
      </View>
      <View style={styles.body}>
        <Tab />
      </View>
    </View>
  );
}

/**
 * `disable` fills the rest of the tab row, which puts its button at the right edge.
 */
const styles = StyleSheet.create({
  root: { flex: 1 },
  tabs: { height: 40, flexDirection: 'row', backgroundColor: colors.divider },
  tab: { paddingHorizontal: 14, justifyContent: 'center' },
  chosenTab: { backgroundColor: colors.white },
  tabText: { fontSize: 13, color: colors.textStrong },
  disable: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', paddingRight: 10 },
  body: { flex: 1 },
});
