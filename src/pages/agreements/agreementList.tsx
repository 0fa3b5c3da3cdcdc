/*
 * Lists agreements as cards with name, type and date. PagedList takes the store's state as it is
 * and reports refresh, retry and the end of the list back to the store. A tap hands over the whole
 * record, from which the store needs just the uuid to open the detail.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { definePage, type PageProps, type Styled } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, makeStyles } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { Card, Page, PagedList, settingsLook } from '../common/views';
import { agreementListStore } from './agreements.store';

/**
 * createStyles is declared further down, but typeof in a type is resolved without running code, so
 * the order does not matter here.
 */
type Props = PageProps<typeof agreementListStore> & Styled<typeof createStyles>;

function AgreementListScreen({ state, styles, on, t, pm }: Props) {
  return (
    <Page title="服务协议列表" {...settingsLook} scrolls={false}>
      <PagedList
        list={state}
        rowHeight={65}
        renderItem={({ item }) => (
          <Card
            title={item.data.name}
            titleSize={12}
            after={<ChevronRight size={pm(16)} color={colors.disabled} />}
            onClick={on('View7:onClick:clickItem:', { eventData: item })}
          >
            <View style={styles.notes}>
              <ZorbelcText numberOfLines={1} style={styles.note}>
                {t(item.data._type_display ?? '')}
              </ZorbelcText>
              <ZorbelcText style={styles.note}>{item.created && dateformat(item.created, 'date')}</ZorbelcText>
            </View>
          </Card>
        )}
        onRetry={on('PagedList:onRetry:retry:')}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      />
    </Page>
  );
}

/**
 * Styled derives the type of the styles prop from these keys, so a key renamed here shows up as a
 * type error in the screen.
 */
const createStyles = makeStyles((pm) => ({
  notes: { flexDirection: 'row', justifyContent: 'space-between' },
  note: font.tiny(pm, colors.textMuted),
}));

/**
 * Has to stay below createStyles: the const is read while the module is evaluated, and reading it
 * before its declaration has run would throw.
 */
export default definePage({
  slug: 'app_usedcar-qorterms_list',
  title: '服务协议列表',
  workflowStoreOptionsFactory: agreementListStore,
  createStyles,
  Layout: AgreementListScreen,
});
