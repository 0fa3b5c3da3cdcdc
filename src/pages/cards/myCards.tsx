/*
 * Lists the member's cards as tiles, each leading to the page that fits its kind and whether the
 * card is held. Free and paid tiles appear only if the configuration turns one of the two on;
 * benefit cards appear regardless. Below them stands a link for buying benefit cards, when there
 * are levels to buy.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ZorbelcView } from '../../runtime/views';
import { EmptyNotice, Line } from '../common/views';
import { CardFace } from './CardFace';
import { CardPageFrame } from './CardPageFrame';
import { cardPages } from './cardPages';
import { cardsStore, type CardsProps } from './cards.store';
import { endDateOf, levelOf, rankOf, type CardEntry } from './cardRecords';

/**
 * Picks one of five tiles by the entry's type and by whether it has a card. The order of the
 * branches matters: the last two take whatever is neither `card` nor `pay`, first with a card and
 * then without one.
 */
function Tile({ entry: { type, card }, state, on, t }: CardsProps & { entry: CardEntry }) {
  const level = levelOf(card);
  // Only the tiles for benefit cards and held paid cards use this text.
  const until = phrase(t, '${t1}到期，到期前享受多项权益', endDateOf(card));
  // Spread first into the tiles, so that a tile's own texts can replace the pill.
  const tile = { shape: 'tile', pill: '立即查看' } as const;
  if (type === 'card') {
    // Only this tap sends a card's uuid along; the other tiles name just the page to go to.
    const open = on('View31:onClick:goToHref:', {
      eventData: 'qorcard_cardcard',
      eventData2: 'uuid',
      eventData3: card?.uuid,
    });
    return <CardFace {...tile} kind="card" title={level.name} foot={until} onClick={open} />;
  }
  if (type === 'pay' && card) {
    const open = on('View20:onClick:goToHref:', { eventData: 'qorcard_cardpay' });
    return (
      <CardFace {...tile} kind="pay" title={rankOf('SVIP', level)} subtitle={level.name} foot={until} onClick={open} />
    );
  }
  // A paid entry without a card offers the purchase. `texts` is spread after `tile`, so its pill
  // wins over 立即查看.
  if (type === 'pay') {
    const open = on('View10:onClick:goToHref:', { eventData: 'qorcard_applypay' });
    const texts = { title: 'SVIP', subtitle: '尊享更多权益', pill: '立即购买', foot: '立即开通，开启尊享会员之旅' };
    return <CardFace {...tile} kind="pay" {...texts} onClick={open} />;
  }
  if (card) {
    const open = on('View15:onClick:goToHref:', { eventData: 'qorcard_card' });
    // A level without a list of benefits leaves the foot empty, whereas an empty list is still
    // counted, as 0.
    const count = level.member_benefit_uuids__manytomany?.length;
    const foot = count === undefined ? '' : phrase(t, '您已拥有${t1}项权益', count);
    return (
      <CardFace {...tile} kind="free" title={rankOf('VIP', level)} subtitle={level.name} foot={foot} onClick={open} />
    );
  }
  // No free card yet: the tile offers to apply, with the member's growth as its title. Until there
  // is a member, it has no title.
  const open = on('View5:onClick:goToHref:', { eventData: 'qorcard_apply' });
  const texts = { subtitle: '成长值', pill: '立即申请', foot: '立即申请，开启会员之旅' };
  return <CardFace {...tile} kind="free" title={state.member?.data.growth} {...texts} onClick={open} />;
}

function Layout(props: CardsProps) {
  const { state, on, pm } = props;
  const styles = stylesFor(pm);
  // Either switch lets both kinds through below; they aren't told apart here.
  const is_member_card = state.config?.data.is_free_member_card || state.config?.data.is_pay_member_card;
  // Goes by the levels in the state, not by whether the member holds a benefit card.
  const has_simplecard = state.member_levels.length > 0;
  // Free and paid cards come first and benefit cards after them, each group in the order it had.
  // Entries of another type are dropped.
  const entries = [
    ...state.member_cards.filter(({ type }) => is_member_card && (type === 'free' || type === 'pay')),
    ...state.member_cards.filter(({ type }) => type === 'card'),
  ];
  return (
    <CardPageFrame title="我的会员卡" background={colors.pageGrey} state={state} on={on}>
      {!is_member_card && !has_simplecard && <EmptyNotice text="未开通免费或付费会员卡功能" />}
      {entries.map((entry) => (
        <Tile key={entry.id} entry={entry} {...props} />
      ))}
      {has_simplecard && (
        <ZorbelcView
          viewStyle={styles.link}
          onClick={on('View32:onClick:goToHref:', { eventData: 'qorcard_applycard' })}
        >
          <Line text="购买权益卡享受更多权益" style={styles.linkText} />
          <ChevronRight size={pm(13)} color={colors.accent} />
        </ZorbelcView>
      )}
    </CardPageFrame>
  );
}

const stylesFor = makeStyles((pm) => ({
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', padding: pm(gap.xl) },
  linkText: font.small(pm, colors.accent),
}));

export default definePage({
  slug: 'app_usedcar-qorcard_list',
  title: '我的会员卡',
  template: 803553,
  workflowStoreOptionsFactory: cardsStore(cardPages.qorcard_list),
  Layout,
});
