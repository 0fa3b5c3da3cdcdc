/*
 * Draws the list of logged-in devices, one card for each row of devicesStore. The card picks its
 * icon by platform and its button by whether the row is the device in hand. Taps, pulls and
 * scrolling go back to the store through on, where the last name in the string is the store action
 * to run.
 */
import Globe from 'lucide-react-native/icons/globe';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { Button, Card, Page, PagedList } from '../common/views';
import { devicesStore, type Device, type DevicesProps } from './devices.store';

const REMOVE_GREY = '#8C8C8C';

/**
 * The keys are the very values of _platform_name, so a further platform in Device needs its icon
 * here too.
 */
const icons = { App: Smartphone, 小程序: LayoutGrid, 网页: Globe };
const pill = { kind: 'outlined', size: 'small', height: 22, fontSize: 10 } as const;

/**
 * The current device gets a button without a handler, so it cannot be logged out from this list;
 * the other rows get onRemove. Texts are held to one line because the card has a fixed height, and
 * the line with the last launch is left out when there is no date.
 */
function DeviceCard({ device: { data }, onRemove }: { device: Device; onRemove: () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const Picture = icons[data._platform_name];
  return (
    <Card radius={radius.small} padding={gap.md} style={styles.card}>
      <Picture size={pm(22)} color={data._is_current ? colors.blue : colors.textMuted} strokeWidth={1.5} />
      <View style={styles.texts}>
        <ZorbelcText numberOfLines={1} style={styles.name}>
          {t(data._display_name)}
        </ZorbelcText>
        <ZorbelcText numberOfLines={1} style={styles.note}>
          {t(data._platform_name)}
        </ZorbelcText>
        {data.last_launch ? (
          <ZorbelcText numberOfLines={1} style={styles.note}>
            {t('更新于 ')}
            {dateformat(data.last_launch, 'datetime')}
          </ZorbelcText>
        ) : null}
      </View>
      {data._is_current ? (
        <Button caption="当前设备" {...pill} />
      ) : (
        <Button caption="移除" color={REMOVE_GREY} {...pill} onClick={onRemove} />
      )}
    </Card>
  );
}

/**
 * The whole row travels as eventData, from which clickItem takes the id to log out. The rowHeight
 * of 80 belongs with the card height of pm(70) in stylesFor, so change the two together.
 */
const Layout = ({ state, on }: DevicesProps) => (
  <Page title="登录设备管理" accent={colors.blue} background={colors.pageLight} scrolls={false}>
    <PagedList
      list={state}
      rowHeight={80}
      renderItem={({ item }) => (
        <DeviceCard device={item} onRemove={on('View13:onClick:clickItem:', { eventData: item })} />
      )}
      onRetry={on('PagedList:onRetry:retry:')}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
    />
  </Page>
);

/**
 * The texts take all the width that the icon and button leave, which keeps the buttons aligned at
 * the right edge whatever the length of a name.
 */
const stylesFor = makeStyles((pm) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md), height: pm(70) },
  texts: { flex: 1, gap: pm(1) },
  name: font.smallBold(pm),
  note: font.tiny(pm, colors.textMuted),
}));

export default definePage({
  slug: 'app_usedcar-qoraccount_installation',
  title: '登录设备管理',
  template: 543089,
  workflowStoreOptionsFactory: devicesStore,
  Layout,
});
