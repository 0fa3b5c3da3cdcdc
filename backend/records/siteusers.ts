import type { RecordRow, Table } from './schema.ts';
import { bool, int, text } from './schema.ts';

/** The accounts that people log in with. Nobody reaches them through the generic methods. */
export const siteuserTable: Table = {
  name: 'siteuser',
  rights: { list: 'none', create: 'none', update: 'none', delete: 'none' },
  fields: {
    nickname: text,
    avatar: text,
    mobile: text,
    /** As the account feature hashes it; never answered. */
    password_hash: text,
    is_staff: bool,
    is_closed: bool,
    /** The balance in fen. */
    pshop_money: int,
    pshop_open: bool,
    pshop_state: text,
  },
  indexed: ['mobile'],
};

const hideMobile = (mobile: string) => mobile.replace(/^(\d{3})\d+(\d{4})$/, '$1****$2');

/** An account as the wire carries it, with its fields directly in it. Strangers get only its public face. */
export function describeSiteuser({ id, data }: RecordRow, to: 'owner' | 'stranger') {
  const hidden = hideMobile(data.mobile ?? '');
  const face = {
    id,
    nickname: data.nickname,
    avatar: data.avatar,
    _display_nickname: data.nickname || hidden || `用户${id}`,
    _display_avatar: data.avatar,
    _hide_mobile_nickname: hideMobile(data.nickname || data.mobile || ''),
  };
  if (to === 'stranger') return face;
  const { mobile, is_staff, pshop_money, pshop_open, pshop_state } = data;
  return { ...face, mobile, is_staff, pshop_money: pshop_money ?? 0, pshop_open, pshop_state };
}
