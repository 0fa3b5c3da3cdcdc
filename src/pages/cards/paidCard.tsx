/*
 * Shows the member's paid card as a banner, then the benefits of its level and a table of the
 * levels with their prices. All of it reads the state of the shared cards store, set up for this
 * page by its entry in `cardPages`.
 */
import { definePage } from '../../runtime/definePage';
import { phrase } from '../../runtime/phrase';
import { SectionHeading } from '../common/views';
import { Band } from './Band';
import { Benefits } from './Benefits';
import { CardFace } from './CardFace';
import { CardPageFrame } from './CardPageFrame';
import { cardPages } from './cardPages';
import { cardsStore, type CardsProps } from './cards.store';
import { endDateOf, levelOf, rankOf } from './cardRecords';
import { LevelTable } from './LevelTable';

function Layout({ state, on, t }: CardsProps) {
  // Expiry changes the pill and the foot together: an expired card asks for renewal, while a
  // running one has no pill. The tap on the banner leads to `qorcard_applypay` in both cases.
  const { member_card, is_expired } = state;
  const level = levelOf(member_card);
  return (
    <CardPageFrame title="付费会员卡" state={state} on={on}>
      <CardFace
        kind="pay"
        shape="banner"
        title={rankOf('SVIP', level)}
        subtitle={level.name}
        pill={is_expired ? '去续费' : undefined}
        foot={phrase(
          t,
          is_expired ? '${t1} 您的会员卡已到期，请尽快续费' : '${t1} 到期前享受多项权益',
          endDateOf(member_card),
        )}
        onClick={on('View7:onClick:goToHref:', { eventData: 'qorcard_applypay' })}
      />
      <Benefits state={state} on={on} />
      <Band />
      <SectionHeading text="等级说明" />
      <LevelTable state={state} on={on} shows={['svip', 'benefits', 'price']} />
    </CardPageFrame>
  );
}

export default definePage({
  slug: 'app_usedcar-qorcard_cardpay',
  title: '付费会员卡',
  workflowStoreOptionsFactory: cardsStore(cardPages.qorcard_cardpay),
  Layout,
});
