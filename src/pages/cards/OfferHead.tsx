import { AccentTabs } from '../common/views';
import { CardFace, type CardFaceProps } from './CardFace';
import { totalMinPrice } from './cardRecords';
import type { CardsProps } from './cards.store';

type Props = Pick<CardsProps, 'state' | 'on'> & Pick<CardFaceProps, 'kind' | 'foot'>;

/** Heads a page that sells a card: its starting price, and the tabs. */
export const OfferHead = ({ state, on, ...face }: Props) => (
  <>
    <CardFace {...face} shape="banner" sign="¥" title={totalMinPrice(state)} subtitle="元起" note="购买成功立享特权" />
    <AccentTabs tabs={state.tabs} value={state.activeTab} onChange={on('View26:onClick:handleTabs:')} />
  </>
);
