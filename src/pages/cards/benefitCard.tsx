/*
 * Shows one benefit card, found by the uuid in the page's query, with its level's name, end date
 * and benefits. An expired card also gets a warning row that leads to the purchase page, so
 * renewal is not handled here.
 */
import { definePage } from '../../runtime/definePage';
import { EmptyNotice, SectionHeading } from '../common/views';
import { Benefits } from './Benefits';
import { CardFace } from './CardFace';
import { CardPageFrame } from './CardPageFrame';
import { cardPages } from './cardPages';
import { cardsStore, type CardsProps } from './cards.store';
import { endDateOf, levelOf } from './cardRecords';
import { PillRow } from './PillRow';

/**
 * This page has no applies rule, so an unknown uuid does not redirect: the store sets member_card
 * to null and the notice takes the place of the card.
 */
const Layout = ({ state, on, t }: CardsProps) => (
  <CardPageFrame title="我的权益卡" state={state} on={on}>
    {state.member_card ? (
      <>
        <CardFace
          kind="card"
          shape="banner"
          title={levelOf(state.member_card).name}
          pill="去购物"
          foot={`${endDateOf(state.member_card)} ${t('到期前享受多项权益')}`}
          onClick={on('View26:onClick:goToHref:', { eventData: 'qorprod_list' })}
        />
        {state.is_expired && (
          <>
            <SectionHeading text="立即续费" />
            <PillRow
              isWarning
              name="您的会员卡已到期"
              summary="请尽快续费"
              pill="去缴费"
              onClick={on('View30:onClick:goToHref:', { eventData: 'qorcard_applycard' })}
            />
          </>
        )}
        <Benefits state={state} on={on} />
      </>
    ) : (
      <EmptyNotice text="记录不存在或已被删除" />
    )}
  </CardPageFrame>
);

export default definePage({
  slug: 'app_usedcar-qorcard_cardcard',
  title: '我的权益卡',
  workflowStoreOptionsFactory: cardsStore(cardPages.qorcard_cardcard),
  Layout,
});
