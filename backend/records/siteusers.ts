import { bool, int, json, text } from './fields.ts';
import { defineRules } from './rules.ts';
import { defineTable, type RowOf } from './table.ts';

/** The accounts that people log in with. Nobody reaches them through the generic methods. */
export const siteuserTable = defineTable('siteuser', {
  fields: {
    nickname: text({ max: 255 }),
    avatar: text(),
    mobile: text(),
    /** The number that was bound last, while none is: it still logs in. */
    unbound_mobile: text({ secret: true }),
    /** Numbers that it had before: an account which somebody opens with one of them is the same person's. */
    former_mobiles: json<string[]>({ default: [], secret: true }),
    password_hash: text({ secret: true }),
    is_staff: bool({ default: false }),
    is_closed: bool({ default: false, secret: true }),
    /** The balance in fen. */
    pshop_money: int({ default: 0 }),
    /** The commission earned in all, in fen. */
    pshop_total_money: int({ default: 0 }),
    pshop_open: bool(),
    pshop_state: text(),
  },
  owner: 'id',
  public: ['nickname', 'avatar'],
  flat: true,
  indexed: ['mobile', 'unbound_mobile'],
});

export type Siteuser = RowOf<typeof siteuserTable>;

/** Hides the middle of every mobile number in a text. */
export const hideMobile = (words: string) => words.replace(/(\d{3})\d{4}(\d{4})(?!\d)/g, '$1****$2');

/** A public name as its reader gets it: people like to call themselves by their number. */
export const publicName = (name: string | null, seesMobile: boolean) => (seesMobile ? name : name && hideMobile(name));

function faceOf({ id, data }: Siteuser, seesMobile: boolean) {
  const nickname = publicName(data.nickname, seesMobile);
  return {
    nickname,
    _display_nickname: nickname || hideMobile(data.mobile ?? '') || (seesMobile ? `用户${id}` : '用户'),
    _display_avatar: data.avatar,
    _hide_mobile_nickname: hideMobile(data.nickname || data.mobile || ''),
  };
}

export const siteuserRules = defineRules(siteuserTable, {
  compute({ data, before }) {
    const former = before?.data.mobile;
    const isKept = !former || former === data.mobile || data.former_mobiles.includes(former);
    return isKept ? {} : { former_mobiles: [...data.former_mobiles, former] };
  },
  derived: (row, { sees }) => faceOf(row, sees('mobile')),
});

/** An account as its own person sees it, with its fields directly in it. */
export function describeSiteuser(row: Siteuser) {
  const {
    password_hash: _hash,
    is_closed: _isClosed,
    unbound_mobile: _unbound,
    former_mobiles: _former,
    ...fields
  } = row.data;
  return { id: row.id, ...fields, ...faceOf(row, true) };
}

export type OwnSiteuser = ReturnType<typeof describeSiteuser>;
