/*
 * Drives the card stores through a simulated page with canned backend replies, then checks what
 * was opened, said and sent. The first tests cover which members may stay on which page, the next
 * ones buying and applying, and the last ones call the expiry and price helpers directly. Both
 * kinds of card are on offer in the shared config, so a kind that is not held appears as a
 * placeholder.
 */
import { openPage } from '../common/testing';
import { cardPages } from './cardPages';
import { isExpired, minPrice, totalMinPrice, type Card, type Level, type Product } from './cardRecords';
import { cardsStore } from './cards.store';

const card = (type: Card['data']['type'], end_date?: string, id = 1): Card => ({
  id,
  uuid: `card${id}`,
  data: { type, end_date },
});
/**
 * The id and uuid derive from the days, so a request for the 30-day product can be recognised by
 * days30.
 */
const product = (day: number, price: number): Product => ({ id: day, uuid: `days${day}`, data: { day, price } });
const [running, expired] = [card('pay', '2999-01-01T00:00:00'), card('pay', '2020-01-01T00:00:00')];
const toCentre = ['qoraccount_center replace'];

/**
 * Passing undefined for the cards makes the list request fail, which differs from an empty list.
 * The query's uuid matches the default id of 1 in the card helper.
 */
function open(name: keyof typeof cardPages, cards: Card[] | undefined, replies = {}) {
  const config = { id: 1, data: { is_free_member_card: true, is_pay_member_card: true } };
  return openPage(cardsStore(cardPages[name]), {
    query: { uuid: 'card1' },
    replies: {
      'qorcard_config.get': config,
      'qorcard_card_user.list': cards ? { objects: cards } : { status: 'error' },
      ...replies,
    },
  });
}

// A page is ready exactly when nothing was opened in its place. The case with an expired card
// before a running one stays open, because pick takes the first paid card.
test.each([
  ['qorcard_apply', [running], []],
  ['qorcard_apply', [card('free')], toCentre],
  ['qorcard_card', [running], toCentre],
  ['qorcard_card', [card('free')], []],
  ['qorcard_applypay', [], []],
  ['qorcard_applypay', [expired, { ...running, id: 2 }], []],
  ['qorcard_applypay', [running], toCentre],
  ['qorcard_cardpay', [], toCentre],
  ['qorcard_cardpay', [expired], []],
  ['qorcard_cardcard', [], []],
] as const)('%s with the cards %j opens %j', async (name, cards, opened) => {
  const page = open(name, [...cards]);
  await page.show();
  expect([page.opened, page.state.ready]).toEqual([opened, opened.length === 0]);
});

test('a refused list of cards is a failure, and sends no holder away', async () => {
  const page = open('qorcard_card', undefined);
  await page.show();
  expect([page.opened, page.state.ready, page.state.hasFailed]).toEqual([[], false, true]);
});

// The second show repeats the load with new replies; ready must drop back to false, not keep its
// value from the first.
test('the offer goes once a reload finds that the card runs', async () => {
  const page = open('qorcard_applypay', [expired]);
  await page.show();
  page.replies['qorcard_card_user.list'] = { objects: [running] };
  await page.show();
  expect([page.opened, page.state.ready]).toEqual([toCentre, false]);
});

// The paid card is held, so just the free placeholder follows. The query names card1, which is the
// paid card and therefore not among the benefit cards.
test('held cards come first, then the placeholders; only a benefit card is found by its uuid', async () => {
  const page = open('qorcard_cardcard', [running, card('card', undefined, 2)]);
  await page.show();
  expect(page.state.member_cards.map(({ id }) => id)).toEqual([1, 2, 'free']);
  expect(page.state.member_card).toBeNull();
});

// In turn: an order leads to payment, a decline with a message shows it, a decline without one
// stays silent, and a success without an order counts as an error.
test.each([
  [{ order: { uuid: 'o' } }, ['订单提交成功'], ['qororder_payment order_uuid=o replace']],
  [{ status: 'error', message: '已下架' }, ['提示: 已下架'], []],
  [{ status: 'error' }, [], []],
  [{ status: 'success' }, ['提示: 操作错误！'], []],
])('two taps make one renewal, and the answer %j says %j', async (reply, said, opened) => {
  const page = open('qorcard_applypay', [expired], { 'qorcard_card_user.buy': reply });
  await page.show();
  // The second tap arrives while the first is still pending, so its 90-day product is neither
  // asked about nor sent.
  await Promise.all([page.fire('buyVip', product(30, 990)), page.fire('buyVip', product(90, 1990))]);
  expect(page.modals).toMatchObject([{ content: '是否确认续费？有效期从现在开始计算' }]);
  expect(page.kwargsOf('qorcard_card_user.buy')).toEqual([{ product_uuid: 'days30' }]);
  expect([page.said, page.opened]).toEqual([said, opened]);
});

test.each([
  [{ status: 'success' }, ['申请成功'], ['qorcard_card replace']],
  [{ status: 'error' }, ['提示: 操作错误！'], []],
])('two taps make one application, and the answer %j says %j', async (reply, said, opened) => {
  const page = open('qorcard_apply', [], { 'qorcard_card_user.apply': reply });
  await page.show();
  await Promise.all([page.fire('applyMember'), page.fire('applyMember')]);
  expect([page.kwargsOf('qorcard_card_user.apply'), page.said, page.opened]).toEqual([[{}], said, opened]);
});

// An end equal to the current millisecond has not passed yet. The fraction .13 means 130 ms, later
// than 123, and an end without a fraction counts as .000.
test.each([
  ['2024-07-26T18:30:05.123', false],
  ['2024-07-26T18:30:05.122', true],
  ['2024-07-26T18:30:05.13', false],
  ['2024-07-26T18:30:05', true],
  ['2020-01-01', false],
  [undefined, false],
])('at 18:30:05.123 in UTC+8 a card that ends %s is expired: %s', (end, expected) => {
  // 10:30:05.123 in UTC is 18:30:05.123 in UTC+8.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2024-07-26T10:30:05.123Z'));
  expect(isExpired(card('pay', end))).toBe(expected);
  now.mockRestore();
});

test('the starting price is the first product, not the cheapest', () => {
  const products = [product(30, 1990), product(365, 990)];
  const level = (list: Product[]): Level => ({
    id: 1,
    uuid: 'l',
    data: { tomany__qorcard_level_product__member_level_uuid: list },
  });
  // String stands in for the translator and returns its text unchanged; 1990 fen becomes 19.9
  // yuan.
  expect([minPrice(products, String), minPrice([], String)]).toEqual(['30天19.9元起', '未配置']);
  expect(totalMinPrice({ member_levels: [level(products)] })).toBe(19.9);
  // The first level alone sets the starting price, so products on the second do not help when the
  // first has none.
  expect(totalMinPrice({ member_levels: [level([]), level(products)] })).toBeUndefined();
});
