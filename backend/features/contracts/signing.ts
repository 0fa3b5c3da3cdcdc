/*
 * Serves the pages under /signing/, where a contract's blanks are filled in and the contract is
 * read and signed. serveSigning takes the key from the path, finds the entry by its address and
 * then either shows a page or changes the contract and redirects to it. The pages are plain
 * strings put together by small helpers that escape the values given to them. Filling leads to the
 * state tosign, and signing from there to success, after which no request here changes the
 * contract. The address is all that identifies the user, as no login is asked for.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Backend } from '../../backend.ts';
import { escapeMarkup } from '../../escapeMarkup.ts';
import { signingAddresses } from './methods.ts';
import { isAgreed } from './parties.ts';
import { fillContract, signContract } from './steps.ts';
import { displayOf, type Records } from '../../records/index.ts';
import { contractEntryTable, contractTable, templateTable, type Contract, type ContractEntry } from './tables.ts';
import { carTable } from '../cars/tables.ts';
import { readBody } from '../../http/body.ts';
import { HttpError } from '../../http/httpError.ts';

const formLimit = 16 * 1024;

/**
 * The name serves as the input's id, as its field in the sent form and as the key under which the
 * answer is stored in filled.
 */
interface Blank {
  name: string;
  label: string;
  hint: string;
  /** How a browser's form and the service itself check it. */
  pattern: string;
}

/**
 * Each pattern goes both into the input's pattern attribute, which browsers match against the
 * whole value, and into the service's own check, which adds the anchors itself. It is put into the
 * attribute unescaped, so it must not hold a double quote. \S.{0,29} takes 1 to 30 characters, the
 * first of them no space.
 */
const blanks: Blank[] = [
  { name: 'name', label: '姓名', hint: '与身份证一致', pattern: '\\S.{0,29}' },
  { name: 'id_number', label: '身份证号', hint: '18 位证件号码', pattern: '\\d{17}[0-9Xx]' },
  { name: 'mobile', label: '联系电话', hint: '11 位手机号码', pattern: '1\\d{10}' },
  { name: 'place', label: '交车地点', hint: '门店或详细地址', pattern: '\\S.{0,59}' },
];

/**
 * Keeps the first three and last four characters: 13800000000 becomes 138****0000. Text shorter
 * than seven characters does not match and comes back as it is, so a missing value stays empty and
 * rows shows a dash for it.
 */
const hideMiddle = (text = '') => text.replace(/^(.{3}).*(.{4})$/, '$1****$2');

/**
 * A frame shares its history with the window around it, so each link and form here would cost the user one more step
 * back. This takes them in place of the present page.
 */
const stayInPlace = `
  document.querySelector('a.button')?.addEventListener('click', (event) => {
    event.preventDefault();
    location.replace(event.currentTarget.href);
  });
  document.querySelector('form')?.addEventListener('submit', async (event) => {
    event.preventDefault();
    const form = event.currentTarget;
    const [button, notice] = [form.querySelector('button'), form.querySelector('.error')];
    button.disabled = true;
    try {
      const reply = await fetch(form.action, { method: 'POST', body: new URLSearchParams(new FormData(form)) });
      if (reply.ok) return location.replace(reply.url);
      const refusal = new DOMParser().parseFromString(await reply.text(), 'text/html');
      notice.textContent = refusal.querySelector('.error').textContent;
    } catch {
      notice.textContent = '提交失败，请检查网络后重试';
    }
    button.disabled = false;
  });
`;

/**
 * Only the title is escaped here. The body goes in as markup, so whoever builds it has to escape
 * the values in it.
 */
const layout = (title: string, body: string) => `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${escapeMarkup(title)}</title>
    <style>
      * { box-sizing: border-box; }
      /* It is read in the app, whose pages show none on a desk either. */
      @media (pointer: fine) { html { scrollbar-width: none; } }
      body { max-width: 680px; margin: 0 auto; padding: 20px 20px 40px; color: #1c1c1e; background: #fff; font: 15px/1.8 system-ui, sans-serif; }
      h1 { margin: 12px 0 4px; font-size: 20px; text-align: center; }
      h2 { margin: 24px 0 6px; font-size: 16px; }
      p { margin: 6px 0; }
      .quiet { color: #8a8a8e; font-size: 13px; text-align: center; }
      .state { display: inline-block; padding: 2px 10px; border-radius: 999px; color: #068917; background: #e6f7e8; font-size: 13px; }
      dl { display: grid; grid-template-columns: 84px 1fr; gap: 6px 12px; margin: 0; padding: 14px 16px; border-radius: 12px; background: #f5f6f8; }
      dt { color: #8a8a8e; } dd { margin: 0; word-break: break-word; }
      label { display: block; margin: 16px 0 6px; font-weight: 600; }
      input { width: 100%; height: 46px; padding: 0 14px; border: 1px solid #ddd; border-radius: 10px; font: inherit; }
      input:focus { border-color: #068917; outline: none; }
      button, .button { display: block; width: 100%; height: 48px; margin-top: 28px; border: 0; border-radius: 24px; color: #fff; background: #068917; font: 600 16px/48px system-ui, sans-serif; text-align: center; text-decoration: none; }
      button:disabled { opacity: 0.5; }
      .error:empty { display: none; }
      .error { margin-top: 16px; padding: 10px 14px; border-radius: 10px; color: #c62828; background: #fdecea; }
      .parties { display: flex; gap: 12px; margin-top: 28px; } .parties div { flex: 1; padding: 12px; border: 1px dashed #ccc; border-radius: 10px; min-height: 92px; }
      .signed { color: #c62828; font: italic 600 20px/1.6 "Kaiti SC", KaiTi, serif; }
    </style>
  </head>
  <body>${body}<script>${stayInPlace}</script></body>
</html>`;

/**
 * Labels are taken as markup and must be fixed text, while values are escaped. Every falsy value,
 * 0 included, shows as a dash.
 */
const rows = (entries: [label: string, value: unknown][]) =>
  `<dl>${entries.map(([label, value]) => `<dt>${label}</dt><dd>${escapeMarkup(value || '—')}</dd>`).join('')}</dl>`;

/**
 * The error paragraph is there even without an error, because the page's script writes a refusal
 * into it; the style hides it while it is empty. Only the error is escaped, so address, caption
 * and fields must already be fit for markup.
 */
const form = (address: string, caption: string, fields = '', error = '') =>
  `<form method="post" action="${address}">${fields}<p class="error" role="alert">${escapeMarkup(error)}</p><button>${caption}</button></form>`;

/** What the company has written, and below it, as theirs, what the member calls it. */
function headOf(records: Records, contract: Contract): { title: string; head: string } {
  const subject = contract.data.name;
  // The heading comes from the template and not from the member's own title, which appears only in
  // the small line below it, and only if it differs. A contract whose template has been removed is
  // headed 合同.
  const title = records.related(contract, 'contract_temple_uuid', templateTable)?.data.name ?? '合同';
  const line = subject && subject !== title ? `<p class="quiet">签署主题：${escapeMarkup(subject)}</p>` : '';
  return { title, head: `<h1>${escapeMarkup(title)}</h1>${line}` };
}

/** What its party can do with a contract now, or what it still waits for. */
function stepOf({ state, signed_at }: ContractEntry['data'], awaited: string | null, key: string): string {
  // The order of the cases matters: towrite comes before the wait, so the blanks can be filled in
  // before there is a deal. A null awaited means that the company agrees, and only then is there a
  // button to sign.
  const { url, doctemplatefillurl } = signingAddresses(key);
  if (state === 'towrite') return `<a class="button" href="${doctemplatefillurl}">填写合同</a>`;
  if (state === 'success')
    return `<p class="quiet">本合同已于 ${escapeMarkup(String(signed_at ?? '').slice(0, 10))} 签署完成</p>`;
  return awaited ? `<p class="quiet">${awaited}后即可签署</p>` : form(url, '确认并签署');
}

function contractPage(records: Records, entry: ContractEntry, contract: Contract, key: string): string {
  const { data } = entry;
  // A published sample has no member and a car of the company's own has no former owner. The check
  // for a member below keeps two such nulls from passing as a match.
  const car = records.get(carTable, data.car_info_uuid);
  // The company is always 甲方: it sells to a buyer, and buys from the car's former owner.
  const isOwners = Boolean(data.member_uuid) && data.member_uuid === car?.data.sale_car_user_uuid;
  // 甲方 stays the company, but the roles turn round: in a former owner's contract 乙方 is the seller,
  // so the clauses on delivery, debts and refunds bind the owner.
  const [seller, buyer] = isOwners ? ['乙方', '甲方'] : ['甲方', '乙方'];
  const deal = isOwners ? '车辆售出' : '支付定金';
  // Only the company promises to take a car back for life.
  const timeToReturn = isOwners ? ' 7 天内，' : '';
  // Names what is missing, and stepOf adds 后即可签署 to it. With a car that is the deal, as in
  // 支付定金后即可签署; without one it is the company's seal.
  const awaited = isAgreed(records, entry) ? null : car ? deal : '已提交公司确认，盖章';
  const { state, filled, is_sealed } = data;
  const { initname, signname } = contract.data;
  const { title, head } = headOf(records, contract);
  return layout(
    title,
    `${head}
    <p style="text-align: center"><span class="state">${escapeMarkup(displayOf(contractEntryTable, 'state', state))}</span></p>
    <h2>一、合同双方</h2>
    ${rows([
      ['甲方', signname],
      ['乙方', filled?.name || initname],
      ['证件号码', hideMiddle(filled?.id_number)],
      ['联系电话', hideMiddle(filled?.mobile)],
    ])}
    <h2>二、车辆信息</h2>
    ${rows([
      ['车辆', car?.data.name],
      ['车架号', car?.data.vin],
      ['表显里程', car?.data.mileage ? `${car.data.mileage} 公里` : ''],
      ['交车地点', filled?.place],
    ])}
    <h2>三、车况与检测</h2>
    <p>${seller}已向${buyer}出示车辆检测报告，并如实告知事故、维修与抵押情况。${buyer}已查验车辆，对报告所列车况无异议。</p>
    <h2>四、交付与过户</h2>
    <p>${seller}应在合同签署后 7 个工作日内交付车辆及全部随车证件，并协助${buyer}办理过户登记。交付前发生的违章与债务由${seller}承担。</p>
    <h2>五、违约责任</h2>
    <p>交车后${timeToReturn}如发现检测报告之外的重大事故、火烧或泡水，${buyer}有权退车，${seller}全额退还车款。</p>
    <div class="parties">
      <div>甲方签章<br /><span class="signed">${is_sealed ? escapeMarkup(signname) : ''}</span></div>
      <div>乙方签名<br /><span class="signed">${state === 'success' ? escapeMarkup(filled?.name || initname) : ''}</span></div>
    </div>
    ${stepOf(data, awaited, key)}`,
  );
}

/**
 * given holds the stored answers when the form is opened, or what was just sent when it is
 * refused, so the user corrects one field and need not type the rest again.
 */
function fillPage(
  records: Records,
  contract: Contract,
  key: string,
  given: Record<string, string>,
  error = '',
): string {
  const { title, head } = headOf(records, contract);
  const fields = blanks.map(
    ({ name: field, label, hint, pattern }) => `<label for="${field}">${label}</label>
      <input id="${field}" name="${field}" value="${escapeMarkup(given[field])}" placeholder="${hint}" pattern="${pattern}" title="${hint}" required />`,
  );
  return layout(
    title,
    `${head}
    <p class="quiet">请填写您的信息，它们只用于这份合同</p>
    ${form(signingAddresses(key).doctemplatefillurl, '保存并查看合同', fields.join(''), error)}`,
  );
}

/** Plays the signing service: its form for a contract's blanks, and its page where the contract is read and signed. */
export async function serveSigning(
  { records }: Backend,
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
): Promise<boolean> {
  // /signing/abc/fill gives the key abc and a set fill, while /signing/abc leaves fill undefined.
  // Other paths give no key, and the false below tells the caller that nothing has been answered.
  const [, key, fill] = /^\/signing\/(\w+)(\/fill)?$/.exec(url.pathname) ?? [];
  if (!key) return false;
  // The body comes first: while a slow one arrives, the contract may be signed.
  const sent = new URLSearchParams((await readBody(request, formLimit)).toString('utf8'));
  // The contract is looked up only after the body has been read, and nothing from here on waits,
  // so no other request can change its state between the checks and the update.
  const entry = records.find(contractEntryTable, { url: signingAddresses(key).url });
  const contract = entry && records.get(contractTable, entry.data.contract_uuid);
  if (!entry || !contract) throw new HttpError(404, '合同不存在');

  // In a browser these pages lie in a frame without an origin. No cookie counts here, only the address.
  response.setHeader('Access-Control-Allow-Origin', '*');
  const show = (html: string, status = 200) => {
    // The address is all that it takes to sign, so it is told to nobody.
    const headers = { 'Content-Type': 'text/html; charset=utf-8', 'Referrer-Policy': 'no-referrer' };
    response.writeHead(status, { ...headers, 'Cache-Control': 'no-store' }).end(html);
    return true;
  };
  // A 303 makes the browser fetch the contract with GET, so reloading does not send the form
  // again. The page's script relies on it too: reply.url is then the contract's address.
  const goTo = (address: string) => {
    response.writeHead(303, { Location: address }).end();
    return true;
  };
  const { state, filled } = entry.data;
  const contractAddress = signingAddresses(key).url;

  if (request.method !== 'POST') {
    // The form stays open in the state tosign, with the earlier answers in it. Once the contract
    // is signed, its /fill address shows the contract instead.
    const isOpen = fill && state !== 'success';
    return show(isOpen ? fillPage(records, contract, key, filled ?? {}) : contractPage(records, entry, contract, key));
  }
  // Covers both posts, to fill in and to sign, so sending either one twice changes nothing and
  // sends no second message.
  if (state === 'success') return goTo(contractAddress);
  if (fill) {
    // Only the known blanks are taken over, and other fields that were sent are dropped. A missing
    // one becomes an empty text, which fits none of the patterns.
    const given = Object.fromEntries(blanks.map(({ name }) => [name, (sent.get(name) ?? '').trim()]));
    const wrong = blanks.find(({ name, pattern }) => !new RegExp(`^(?:${pattern})$`).test(given[name]));
    // Just the first wrong blank is named, in the order of the form. The script reads this message
    // out of the 422 page and shows it without leaving the form.
    if (wrong) return show(fillPage(records, contract, key, given, `请检查${wrong.label}：${wrong.hint}`), 422);
    fillContract(records, entry, given);
    return goTo(contractAddress);
  }
  // Agreement is asked for again at this moment, since the order or the seal may have changed
  // after the page was shown. If it is lacking, the redirect leads to a page that says what is
  // awaited.
  if (state === 'tosign' && isAgreed(records, entry)) signContract(records, entry, contract);
  return goTo(contractAddress);
}
