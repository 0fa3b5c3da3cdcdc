import { definePage } from '../../runtime/definePage';
import { CardFace } from './CardFace';
import { CardPageFrame } from './CardPageFrame';
import { cardPages } from './cardPages';
import { cardsStore, type CardsProps } from './cards.store';
import { levelOf, rankOf } from './cardRecords';
import { LevelTable } from './LevelTable';
import { Band, Benefits, Tabs, Tasks } from './sections';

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
      <Tabs state={state} on={on} />
      {state.activeTab === 'grade' ? (
        <LevelTable state={state} on={on} shows={['name', 'growth', 'benefits']} />
      ) : (
        <Tasks state={state} on={on} />
      )}
    </CardPageFrame>
  );
}

export default definePage({
  slug: 'app_usedcar-qorcard_card',
  title: '会员卡',
  workflowStoreOptionsFactory: cardsStore(cardPages.qorcard_card),
  Layout,
});
