/*
 * Shows a held free card with its rank, level name and growth value, followed by its benefits and
 * the tabs of levels and tasks. Without an active free card the page's applies rule opens the
 * account centre instead.
 */
import { definePage } from '../../runtime/definePage';
import { Band } from './Band';
import { Benefits } from './Benefits';
import { CardFace } from './CardFace';
import { CardPageFrame } from './CardPageFrame';
import { cardPages } from './cardPages';
import { cardsStore, type CardsProps } from './cards.store';
import { levelOf, rankOf } from './cardRecords';
import { GrowthTabs } from './GrowthTabs';

/**
 * These expressions run even before loading ends, when member_card and member are still null.
 * levelOf then gives an empty object and rankOf an empty string, so nothing throws.
 */
function Layout({ state, on, t }: CardsProps) {
  const level = levelOf(state.member_card);
  return (
    <CardPageFrame title="会员卡" state={state} on={on}>
      <CardFace
        kind="free"
        shape="banner"
        title={rankOf('VIP', level)}
        subtitle={level.name}
        pill="去购物"
        foot={`${t('成长值')}: ${state.member?.data.growth ?? ''}`}
        onClick={on('View7:onClick:goToHref:', { eventData: 'qorprod_list' })}
      />
      <Benefits state={state} on={on} />
      <Band />
      <GrowthTabs state={state} on={on} levelsBy="name" />
    </CardPageFrame>
  );
}

export default definePage({
  slug: 'app_usedcar-qorcard_card',
  title: '会员卡',
  workflowStoreOptionsFactory: cardsStore(cardPages.qorcard_card),
  Layout,
});
