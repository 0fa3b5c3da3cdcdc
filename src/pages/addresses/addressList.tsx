/*
 * Draws the address list and registers it as a page together with its store. The screen gives the
 * whole state to PagedList and passes everything except the state on to the cards. Taps reach the
 * store through on, whose strings contain the name of the action to run, such as setDefault or
 * clickItem.
 */
import SquarePen from 'lucide-react-native/icons/square-pen';
import Trash from 'lucide-react-native/icons/trash';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { Address } from '../common/addresses/address';
import { AddressLines } from '../common/addresses/AddressLines';
import { BottomBar, Button, Card, Divider, IconButton, Page, PagedList, Tick } from '../common/views';
import { addressListStore, type AddressListProps } from './addressList.store';

type Props = AddressListProps & Styled<typeof createStyles>;

/**
 * The auto margin of choice takes up the free width of the row and so pushes the delete and edit
 * buttons to its right end.
 */
const createStyles = makeStyles((pm) => ({
  lines: { padding: pm(gap.lg) },
  actions: { flexDirection: 'row', height: pm(38), paddingRight: pm(2) },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.xs),
    marginRight: 'auto',
    paddingHorizontal: pm(gap.lg),
  },
  choiceText: font.small(pm, colors.textSecondary),
}));

/**
 * The state is left out of the props, so a card depends on its entry alone. Whether a tap picks
 * the address or edits it is decided in the store's clickItem, not here.
 */
function AddressCard({ entry, styles, on, t }: Omit<Props, 'state'> & { entry: Address }) {
  // Gives aria-checked, the tick and the caption one plain true or false to agree on.
  const isDefault = Boolean(entry.data.is_default);
  // The card's four handlers share this object; the store's actions read the address from it as
  // context.eventData.
  const event = { eventData: entry };
  return (
    <Card padding={0}>
      <ZorbelcView style={styles.lines} onClick={on('Card:onClick:clickItem:', event)}>
        <AddressLines {...entry.data} />
      </ZorbelcView>
      <Divider room={0} />
      <View style={styles.actions}>
        <ZorbelcView
          style={styles.choice}
          accessibilityRole="checkbox"
          aria-checked={isDefault}
          onClick={on('Default:onClick:setDefault:', event)}
        >
          <Tick isChecked={isDefault} size={17} />
          <ZorbelcText style={styles.choiceText}>{t(isDefault ? '已默认' : '设为默认')}</ZorbelcText>
        </ZorbelcView>
        <IconButton icon={Trash} label="删除" onClick={on('Delete:onClick:handleDelete:', event)} />
        <IconButton icon={SquarePen} label="编辑" onClick={on('Edit:onClick:handleUpdate:', event)} />
      </View>
    </Card>
  );
}

/**
 * The page itself does not scroll, because PagedList below takes the refresh and end-of-list
 * events.
 */
function AddressListScreen({ state, ...props }: Props) {
  // Read from props without being removed from them, since the cards need on as well.
  const { on } = props;
  return (
    <Page
      title={state.mode === 'select' ? '选择地址' : '我的地址'}
      accent={colors.red}
      scrolls={false}
      bottom={
        <BottomBar>
          <Button caption="新增地址" height={35} onClick={on('Create:onClick:handleCreate:')} />
        </BottomBar>
      }
    >
      <PagedList
        list={state}
        rowHeight={116}
        renderItem={({ item }) => <AddressCard entry={item} {...props} />}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

/**
 * The title given here does not depend on the mode; the screen sets its own and shows '选择地址' when
 * it acts as a picker.
 */
export default definePage({
  slug: 'app_usedcar-qoraddress_list',
  title: '我的地址',
  workflowStoreOptionsFactory: addressListStore,
  createStyles,
  Layout: AddressListScreen,
});
