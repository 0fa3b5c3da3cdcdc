/*
 * Starts contracts between a member and the company, and shows templates and contracts. Submitting
 * checks the template, the company's details and the caller's tie to the car before it writes
 * anything. It then creates the contract, one entry with the signing addresses, and a signer with
 * a linking entry for each side, all joined by the contract's uuid. Reading a contract later
 * starts from that uuid and returns the entry, not the contract row itself.
 */
import { z } from 'zod';
import { newKey } from '../../chance.ts';
import { arg, forAll, forMembers, type Methods } from '../../methods/index.ts';
import { refuse, shownAs } from '../../records/index.ts';
import { carTable } from '../cars/tables.ts';
import { companyConfigTable } from '../company/tables.ts';
import { isParty } from './parties.ts';
import { contractEntryTable, contractTable, signerEntryTable, signerTable, templateTable } from './tables.ts';

/** Where the signing service shows a contract. Whoever knows the key may fill in and sign it. */
export const signingAddresses = (key: string) => ({
  url: `/signing/${key}`,
  doctemplatefillurl: `/signing/${key}/fill`,
});

/**
 * The fixed key gives the sample the address `/signing/sample`, by which `detail` recognises it.
 */
export const sampleAddresses = signingAddresses('sample');

const WRONG_PHONE = '请填写正确的发起方电话！';

/**
 * The phone must be a 1 and ten more digits: `13800000100` passes, `123` doesn't. A missing phone
 * gets the same message as a malformed one.
 */
const submitArgs = {
  uuid: arg.uuid,
  car_info_uuid: arg.uuid,
  title: arg.text,
  initname: arg.text,
  initmobile: z.string(WRONG_PHONE).regex(/^1\d{10}$/, WRONG_PHONE),
};

export const methods = {
  /** Despite its name it only reads. */
  'global_config_admin.creat': forMembers(
    {},
    (_, { records }) => records.find(companyConfigTable, {}) ?? refuse('尚未设置签署方'),
  ),

  'qorsigned_contract_temple_web.detail': forAll({ uuid: arg.uuid }, ({ uuid }, { records }) => {
    const object = records.find(templateTable, { uuid });
    return object ? { status: 'success', object } : refuse('合同模板不存在');
  }),

  /** The other party is the company, whatever `name` and `mobile` are sent. */
  'qorsigned_contract_web.submit': forMembers(submitArgs, (kwargs, { records, caller }) => {
    const { car_info_uuid, initname, initmobile } = kwargs;
    const siteuser_id = caller.siteuser.id;
    const template = records.find(templateTable, { uuid: kwargs.uuid });
    if (!template) return refuse('合同模板不存在');
    const company = records.find(companyConfigTable, {})?.data;
    if (!company) return refuse('尚未设置签署方');
    // A contract may be made without a car, and then no order is needed. With one, the car must
    // exist even for staff, who are excused only from being a party to it.
    if (car_info_uuid) {
      if (!records.get(carTable, car_info_uuid)) return refuse('车辆不存在');
      if (!isParty(records, siteuser_id, car_info_uuid) && !caller.isStaff)
        return refuse('您没有该车辆的订单，不能发起合同');
    }

    const member_uuid = caller.member().uuid;
    // Names and phones are copied into the contract, so a later change to the company's row
    // doesn't alter who it was made with.
    const contract = records.create(contractTable, {
      name: kwargs.title || template.data.name,
      initname,
      initmobile,
      signname: company.name,
      signmobile: company.mobile,
      member_uuid,
      siteuser_id,
      contract_temple_uuid: template.uuid,
    });
    const contract_uuid = contract.uuid;
    const addresses = signingAddresses(newKey());
    const entry = { contract_uuid, car_info_uuid, member_uuid, is_sealed: caller.isStaff, ...addresses };
    records.create(contractEntryTable, entry);
    // Starts with the initiator, which the order of the signer entries reflects; `company`
    // supplies the name and phone of the second.
    for (const { is_init, name, mobile } of [
      { is_init: true, name: initname, mobile: initmobile },
      { is_init: false, ...company },
    ]) {
      const signer = records.create(signerTable, { name, mobile });
      records.create(signerEntryTable, { contract_uuid, signer_uuid: signer.uuid, is_init });
    }
    return { status: 'success', object: contract };
  }),

  /** A contract's entry, by the contract's uuid, for its own party. The sample belongs to nobody and is shown to all. */
  'qorsigned_contract_item_web.detail': forAll({ uuid: arg.uuid }, ({ uuid }, { records, generic }) => {
    // Both the uuid and the sample's address must match, so any other contract goes on to the
    // lookup for its own party.
    const sample = records.find(contractEntryTable, { contract_uuid: uuid, url: sampleAddresses.url });
    if (sample) return { status: 'success', object: shownAs(sample, { shows: 'all' }) };
    const [entry] = generic.list(contractEntryTable, {}, { contract_uuid: uuid }).objects;
    // One answer covers a contract that doesn't exist and one of somebody else, so the caller
    // can't tell them apart.
    if (!entry) return refuse('合同不存在，或不属于当前账号', { message_type: 'not_found' });
    return { status: 'success', object: entry };
  }),
} satisfies Methods;
