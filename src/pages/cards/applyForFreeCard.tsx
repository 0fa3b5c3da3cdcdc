/*
 * Offers the free card: the member's growth value with a button to apply, then the levels and the
 * tasks. The rules under cardPages.qorcard_apply send a member to the account centre when the free
 * card is already held or not on offer.
 */
import { definePage } from '../../runtime/definePage';
import { CardFace } from './CardFace';
import { CardPageFrame } from './CardPageFrame';
import { cardPages } from './cardPages';
import { cardsStore, type CardsProps } from './cards.store';
import { GrowthTabs } from './GrowthTabs';

const Layout = ({ state, on }: CardsProps) => (
  <CardPageFrame title="申请会员卡" state={state} on={on}>
    <CardFace
      kind="free"
      shape="banner"
      title={state.member?.data.growth}
      subtitle="成长值"
      pill="立即申请"
      foot="立即申请，开启会员之旅"
      onClick={on('View7:onClick:applyMember:')}
    />
    <GrowthTabs state={state} on={on} levelsBy="vip" />
  </CardPageFrame>
);

export default definePage({
  slug: 'app_usedcar-qorcard_apply',
  title: '申请会员卡',
  template: 803554,
  workflowStoreOptionsFactory: cardsStore(cardPages.qorcard_apply),
  Layout,
});
