/*
 * Answers the calls of the address book and of address recognition. Changes go through `generic`,
 * with the table and the uuid that the caller sent, while the default is looked up directly by the
 * caller's own id. Recognition stores nothing: it hands the parsed parts back, and guests can use
 * it too.
 */
import { z } from 'zod';
import { arg, forAll, forMembers, listArgs, pageOf, type Methods } from '../../methods/index.ts';
import { refuse } from '../../records/index.ts';
import { recogniseAddress } from './recogniseAddress.ts';
import { addressTable } from './tables.ts';

/**
 * Compared with `text.length`, so 300 passes and 301 is refused before `findRegion` tries its many
 * starting points.
 */
const LONGEST_TEXT = 300;

export const methods = {
  /** The page has no login gate, so a guest finds an empty book. */
  'qoraddress_address_web.list': forAll(listArgs, (kwargs, { generic, caller }) =>
    caller.siteuser ? generic.list(addressTable, kwargs) : pageOf([]),
  ),

  'qoraddress_address_web.get_default': forMembers({}, (_, { records, caller }) => ({
    status: 'success',
    object: records.find(addressTable, { siteuser_id: caller.siteuser.id, is_default: true }) ?? undefined,
  })),

  'qoraddress_address_web.set_default': forMembers(
    { uuid: arg.uuid, is_default: z.boolean() },
    ({ uuid, is_default }, { generic }) => ({
      status: 'success',
      object: generic.update(addressTable, uuid, { is_default }),
    }),
  ),

  'qoraddress_address_web.delete': forMembers({ addressbook_uuid: arg.uuid }, ({ addressbook_uuid }, { generic }) => {
    // Deleting the default address chooses no new one here, so `get_default` may then find
    // nothing.
    generic.remove(addressTable, addressbook_uuid);
    return { status: 'success' };
  }),

  /** Tells that recognition can be had, and nothing of how it is set up. */
  'qorbaidu_secret._baidu_aip_config': forAll({}, () => ({ status: 'success' })),

  'qorbaidu_nlp.address_identify': forAll({ text: arg.text }, ({ text }) =>
    text.length > LONGEST_TEXT
      ? refuse(`地址文字不能超过${LONGEST_TEXT}个字`)
      : { status: 'success', object: recogniseAddress(text) },
  ),
} satisfies Methods;
