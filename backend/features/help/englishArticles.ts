/*
 * Pairs the Chinese body of each sample help article with its English body. The translations are
 * written down by title, because titles are short enough to serve as keys, and are then joined
 * with the sample articles to form a table from body to body. Some bodies are HTML and others come
 * from editorDocument, and each translation should be of the same kind as its original.
 */
import { editorDocument, sampleArticles } from './sampleArticles.ts';

/** The articles' bodies in English, by their Chinese titles. */
const bodies: Record<string, string> = {
  '如何预约看车？':
    '<p>Once a car interests you, book a visit and take it for a drive. Booking is free.</p><ol><li>Open the car and tap “Order now”.</li><li>Leave your name and mobile number, and choose a day.</li><li>An advisor will call to confirm and have the car ready.</li></ol><p>Please bring <strong>your own driver’s license</strong>. To change the day, just tell your advisor in time.</p>',
  '检测报告应该怎么看？':
    '<p>Every car on sale passes a 218-point inspection. Look at three things above all:</p><ul><li><strong>The frame</strong>: no rail or pillar has been cut or welded.</li><li><strong>Fire and flood</strong>: wiring and seat rails show no odd traces.</li><li><strong>Engine and gearbox</strong>: no leaks, no strange noises.</li></ul><p>Repainted panels are normal wear and don’t affect safety.</p>',
  '分期购车需要哪些材料？': editorDocument(
    'Bring your ID, your driver’s license, and the bank statements of the last six months.',
    'Pay from 10% down, and the rest over 12 to 48 months. Paying early costs nothing. Every fee is listed before you sign.',
  ),
  '过户需要多长时间？':
    '<p>A local transfer usually takes 7 business days after signing, and our staff come with you. For another city, ask its vehicle office about emission standards first.</p>',
  '怎样提交卖车申请？':
    '<p>Under “Sell”, enter the model, the first registration and the mileage, and add photos. An appraiser will call you to arrange an inspection in a store or at your door.</p>',
  '车辆照片怎么拍更好？': editorDocument(
    'Wash the car, find an open spot with even light, hold the phone sideways, and get the whole car in.',
    'Switch the ignition on before you photograph the dashboard, so that the mileage can be read.',
  ),
  '上架后还能下架吗？':
    '<p>Yes. Until somebody orders it, you can tap “Cancel sale” under “Sales” at any time, and relist the car later.</p>',
  '支持哪些支付方式？':
    '<p>WeChat Pay, Alipay, or your balance. The payment page shows which of them your order can use.</p>',
  '如何申请退款？':
    '<p>Find the item in your order, request a return, and add a reason and pictures. You are refunded once we agree. The order shows how far it is.</p>',
  '如何开具发票？':
    '<p>Choose billing details when you order, and apply from the order once it is paid. You can save billing details under My account beforehand.</p>',
  '收不到验证码怎么办？':
    '<p>Check the number, your signal, and whether the message was blocked. You can ask for another code after 60 seconds. Contact us if none arrives.</p><p><strong>Our staff will never ask for your code.</strong></p>',
  '如何更换手机号？': editorDocument(
    'Open “Account” in the settings, and tap “Mobile number”.',
    'Unlink the old number with a code sent to it, then link the new one. Your orders and balance stay as they are.',
  ),
  '如何注销账号？':
    '<p>Tap “Delete my account” under “Account”. It takes effect once we have approved it, and can’t be undone, so settle your orders and balance first.</p>',
};

/**
 * Walks the categories, drops their names and turns each title and body into a pair of bodies. For
 * '如何申请退款？' the key is the Chinese text found in sampleArticles and the value is the English text
 * above. Titles must therefore match to the character, full-width question mark included: a title
 * without a translation would get undefined as its value, which the type doesn't show. Editing a
 * Chinese body needs no change here, since the key is read from the sample itself, but a renamed
 * title has to be renamed in both places. Two articles with identical bodies would share one
 * entry, and the later would win.
 */
export const englishArticles: Record<string, string> = Object.fromEntries(
  Object.values(sampleArticles)
    .flatMap((articles) => Object.entries(articles))
    .map(([title, body]) => [body, bodies[title]]),
);
