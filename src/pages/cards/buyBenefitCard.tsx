/*
 * Sells benefit cards. The offer head shows the starting price and the tabs; the active tab then
 * decides between the periods to buy and a table of levels with their benefits and prices. Buying
 * passes the chosen product to the store's confirmBuy, which asks for confirmation, places the
 * order and moves on to payment.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcView } from '../../runtime/views';
import { Line } from '../common/views';
import { CardPageFrame } from './CardPageFrame';
import { cardPages } from './cardPages';
import { cardsStore, type CardsProps } from './cards.store';
import { productsOf, termsOf } from './cardRecords';
import { LevelTable } from './LevelTable';
import { OfferHead } from './OfferHead';
import { PillRow } from './PillRow';

/**
 * Flattens the levels into one list of products, in level order and then product order; a level
 * without products adds no rows.
 */
function Periods({ state, on, t, pm }: CardsProps) {
  const styles = stylesFor(pm);
  // The const assertion keeps these strings as literal types instead of widening them to string.
  const agreement = { eventData: 'qorterms_detail', eventData2: 'type', eventData3: 'member' } as const;
  return (
    <>
      <View style={styles.agreement}>
        <Line text="点击购买表示已阅读并同意会员协议" style={styles.note} />
        <ZorbelcView viewStyle={styles.link} onClick={on('View24:onClick:goToHref:', agreement)}>
          <Line text="查看协议" style={styles.linkText} />
          <ChevronRight size={pm(12)} color={colors.accent} />
        </ZorbelcView>
      </View>
      {state.member_levels.flatMap(productsOf).map((product) => (
        <PillRow
          key={product.id}
          name={product.name}
          summary={termsOf(product, t)}
          pill="购买"
          onClick={on('View20:onClick:confirmBuy:', { eventData: product })}
        />
      ))}
    </>
  );
}

/**
 * The store opens the first tab, which is vip for this page, so the periods show before the table
 * does.
 */
function Layout(props: CardsProps) {
  const { state, on } = props;
  return (
    <CardPageFrame title="购买权益卡" state={state} on={on}>
      <OfferHead kind="card" foot="会员权益，触手可及" state={state} on={on} />
      {state.activeTab === 'vip' ? (
        <Periods {...props} />
      ) : (
        <LevelTable state={state} on={on} shows={['name', 'benefits', 'price']} />
      )}
    </CardPageFrame>
  );
}

/**
 * The negative bottom margin cancels the equal top margin of the first tinted PillRow, since React
 * Native does not collapse margins.
 */
const stylesFor = makeStyles((pm) => ({
  agreement: { flexDirection: 'row', alignItems: 'center', marginHorizontal: pm(gap.xl), marginBottom: -pm(gap.md) },
  note: { ...font.caption(pm, colors.textMuted), flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', height: pm(40) },
  linkText: font.caption(pm, colors.accent),
}));

export default definePage({
  slug: 'app_usedcar-qorcard_applycard',
  title: '购买权益卡',
  workflowStoreOptionsFactory: cardsStore(cardPages.qorcard_applycard),
  Layout,
});
