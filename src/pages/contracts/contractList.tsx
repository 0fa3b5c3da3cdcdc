/*
 * Lists the signing entries of one car, each with its contract's name, state and signers. The
 * store takes its loading, paging and search from searchedList and adds only the tap on a card.
 * The screen connects SearchedListPage to those actions, and ContractCard sends its whole entry
 * along with the tap, so clickItem needs no lookup.
 */
import { View } from 'react-native';
import { own } from '../../config/own';
import { definePage, type PageProps } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { StateTag } from '../common/cars/StateTag';
import type { DataRecord, Related } from '../common/records';
import { Button, ButtonRow, Card, Line, ValueRow } from '../common/views';
import { GREEN_TINT } from './contractLook';
import { searchedList, searchedState } from './searchedList';
import { SearchedListPage } from './SearchedListPage';

type SignerEntry = DataRecord<{ is_init?: boolean; signer_uuid__toone?: Related<{ name?: string }> }>;

/**
 * An entry is one signing item, not the contract: contract_uuid leads to the contract, whose name
 * and signers arrive as a nested record that may be absent.
 */
type Entry = DataRecord<{
  state?: string;
  _state_display?: string;
  contract_uuid?: string;
  contract_uuid__toone?: Related<{ name?: string; tomany__qorsigned_item__contract_uuid?: SignerEntry[] }>;
}>;

declare global {
  interface RouteParams {
    qorsigned_contractlist: { car_uuid: string; id: string };
  }
}

const TAG_GREEN = '#11c362';
/**
 * States not listed here get the caption 立即签署, chosen in ContractCard.
 */
const captions: Record<string, string | undefined> = { towrite: '立即填写', success: '查看合同' };

/**
 * Loads 16 entries at a time and requires a login. The car's uuid is read from the query once,
 * when the store is made, and is sent with every page.
 */
export const contractListStore = (vyk: PageProxy<'qorsigned_contractlist'>) =>
  defineStore(searchedState<Entry>(16), {
    ...searchedList(vyk, 'qorsigned_contract_item_web.list', { car_info_uuid: vyk.query.car_uuid }, true),

    // Only towrite leads to the form; any other state, or none, opens the detail page. An entry
    // with state success but no contract uuid opens nothing.
    clickItem(_context, { context: { eventData: entry } }: BoundEvent<{ eventData: Entry }>) {
      const { state, contract_uuid: uuid } = entry.data;
      // Without a uuid the web page would show the sample contract.
      if (uuid)
        vyk.app.goToPappUrl(state === 'towrite' ? 'qorsigned_contractwrite' : 'qorsigned_contractdetail', { uuid });
    },
  });

type Props = PageProps<typeof contractListStore>;

function ContractCard({ entry, on, pm }: Pick<Props, 'on' | 'pm'> & { entry: Entry }) {
  const styles = stylesFor(pm);
  // If the related contract is missing, the card still shows its state and button, with an empty
  // name and no signer rows.
  const contract = entry.data.contract_uuid__toone?.data;
  return (
    <Card onClick={on('View20:onClick:clickItem:', { eventData: entry })}>
      <View style={styles.heading}>
        <Line text={contract?.name} style={styles.name} />
        <StateTag text={entry.data._state_display} color={TAG_GREEN} background={GREEN_TINT} />
      </View>
      {contract?.tomany__qorsigned_item__contract_uuid?.map(({ id, data }) => (
        <ValueRow
          key={id}
          caption={data?.is_init ? '发起方' : '参与方'}
          value={data?.signer_uuid__toone?.data?.name}
          captionWidth={55}
          color={colors.textSecondary}
          captionColor={colors.textSecondary}
        />
      ))}
      <ButtonRow>
        <Button caption={own(captions, entry.data.state) ?? '立即签署'} size="small" kind="outlined" radius={5} />
      </ButtonRow>
    </Card>
  );
}

/**
 * The search field and its button fire the same action. The field sends its text, while the button
 * sends none and so keeps what was typed.
 */
const ContractListScreen = ({ state, on, pm }: Props) => (
  <SearchedListPage
    title="合同列表"
    list={state}
    nameOf={({ data }) => data.contract_uuid__toone?.data?.name}
    rowHeight={135}
    renderItem={({ item }) => <ContractCard entry={item} on={on} pm={pm} />}
    onType={on('NativeInput1:onChange:handleSearchChange:')}
    onSearch={on('View18:onClick:handleSearchChange:')}
    onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
    onRetry={on('PagedList:onRetry:retry:')}
    onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
  />
);

const stylesFor = makeStyles((pm) => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), marginBottom: pm(gap.xs) },
  name: { ...font.bodyBold(pm), flex: 1 },
}));

/**
 * No createStyles is passed here, so the card makes its own styles from pm.
 */
export default definePage({
  slug: 'app_usedcar-qorsigned_contractlist',
  title: '合同列表',
  template: 803635,
  workflowStoreOptionsFactory: contractListStore,
  Layout: ContractListScreen,
});
