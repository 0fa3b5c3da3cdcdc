/*
 * Sells the paid card, either as a list of periods to buy or as a table of levels, depending on
 * the active tab. A member whose picked paid card is still running never gets this far, because
 * the page's applies rule redirects them.
 */
import { definePage } from '../../runtime/definePage';
import { CardPageFrame } from './CardPageFrame';
import { cardPages } from './cardPages';
import { cardsStore, type CardsProps } from './cards.store';
import { productsOf, rankOf, termsOf } from './cardRecords';
import { LevelTable } from './LevelTable';
import { OfferHead } from './OfferHead';
import { PillRow } from './PillRow';

/**
 * The rank comes from the level number on the product itself, so level 2 reads "SVIP 2" before the
 * translated name.
 */
const Layout = ({ state, on, t }: CardsProps) => (
  <CardPageFrame title="购买会员卡" state={state} on={on}>
    <OfferHead kind="pay" foot="超级会员权益，触手可及" state={state} on={on} />
    {state.activeTab === 'vip' ? (
      state.member_levels
        .flatMap(productsOf)
        .map((product) => (
          <PillRow
            key={product.id}
            name={`${rankOf('SVIP', product)} -  ${t(product.name ?? '')}`}
            summary={termsOf(product, t)}
            pill="购买"
            onClick={on('View29:onClick:buyVip:', { eventData: product })}
          />
        ))
    ) : (
      <LevelTable state={state} on={on} shows={['vip', 'benefits']} />
    )}
  </CardPageFrame>
);

export default definePage({
  slug: 'app_usedcar-qorcard_applypay',
  title: '购买会员卡',
  workflowStoreOptionsFactory: cardsStore(cardPages.qorcard_applypay),
  Layout,
});
