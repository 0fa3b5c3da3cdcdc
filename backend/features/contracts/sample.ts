/*
 * Seeds the contract templates and a few contracts in different states. The contracts are not
 * written straight into their tables: a person submits each one through the method, and it is then
 * taken through the same fill and sign steps that the signing pages use. Templates have to be
 * added first, because a draft finds its own by name. The cars, the sale and the order are only
 * looked up here, so they must exist before seedContracts runs.
 */
import type { Person } from '../../sample/person.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { toPdf } from '../../media/toPdf.ts';
import { carOrderTable } from '../carOrders/tables.ts';
import { carTable } from '../cars/tables.ts';
import { saleTable } from '../selling/tables.ts';
import { fillContract, publishAsSample, signContract } from './steps.ts';
import { contractEntryTable, contractTable, templateTable, type ContractEntry } from './tables.ts';

const templateNames = [
  '二手车买卖合同',
  '车辆交接确认书',
  '过户代办委托书',
  '购车定金协议',
  '新车销售合同',
  '车辆寄售协议',
  '车辆置换协议',
  '延长质保协议',
  '分期购车协议',
  '车况告知书',
  '试驾协议',
  '上牌代办委托书',
];

const clauses = [
  '甲方：Rovaly    乙方：________________',
  '一、车辆的品牌、型号、车架号及价款，以订单记载为准。',
  '二、甲方保证车辆来源合法，并如实告知车况。',
  '三、未尽事宜由双方协商解决，本文件自双方签署之日起生效。',
  '（示例文本，不具有法律效力）',
];

const addTemplate = (seeder: Seeder, name: string, attachment_type: 'user' | 'store' = 'user') =>
  seeder.add(templateTable, { name, attachment_type, url: seeder.file(`${name}.pdf`, toPdf(name, clauses)) });

interface Draft {
  template: string;
  title?: string;
  car_info_uuid: string | null;
  party: { name: string; mobile: string };
}

/** Starts a contract, and takes it as far as `state`. */
function drawUp(
  { records }: Seeder,
  by: Person,
  { template, party, ...draft }: Draft,
  state: ContractEntry['data']['state'],
) {
  // The name must match an added template exactly, or the seeding stops here with an error. In the
  // arguments built next, uuid is the template's and not the contract's.
  const { uuid } = records.find(templateTable, { name: template })!;
  const kwargs = { ...draft, uuid, initname: party.name, initmobile: party.mobile };
  const contract = records.get(contractTable, by.run('qorsigned_contract_web.submit', kwargs).object.id)!;
  const entry = records.find(contractEntryTable, { contract_uuid: contract.uuid })!;
  // The states build on each other: towrite leaves the contract as submitted, tosign fills it in,
  // and success fills it in and then signs it.
  if (state !== 'towrite')
    fillContract(records, entry, { ...party, id_number: '540102199001010000', place: '拉萨城关区旗舰店' });
  // signContract does not ask isAgreed, which is left to its caller, so a sample gets signed
  // whatever deal is behind it.
  if (state === 'success') signContract(records, entry, contract);
  return { contract, entry };
}

/** The contract that the app shows when it is given none. */
function addSampleContract(seeder: Seeder): void {
  const { records, staff } = seeder;
  const draft = {
    template: templateNames[0],
    title: '二手车买卖合同（示例）',
    car_info_uuid: records.find(carTable, { car_status: 'key_2' }, ['created'])!.uuid,
    party: { name: '张小凡', mobile: '13800000000' },
  };
  const { contract, entry } = drawUp(seeder, staff, draft, 'success');
  // This comes last because it clears the member and the user, and signContract sends its message
  // to the user whom the contract names.
  publishAsSample(records, entry, contract);
}

function addMemberContracts(seeder: Seeder, car_info_uuid: string | null, states: ContractEntry['data']['state'][]) {
  const { member } = seeder;
  const party = { name: '林小满', mobile: member.mobile };
  // The position picks the template: success, tosign, towrite give a signed 二手车买卖合同, a 车辆交接确认书
  // waiting for its signature and a 过户代办委托书 still to be filled in.
  for (const [index, state] of states.entries())
    drawUp(seeder, member, { template: templateNames[index], car_info_uuid, party }, state);
}

export function seedContracts(seeder: Seeder): void {
  const [first, ...others] = templateNames;
  seeder.named('sample contract template', () => addTemplate(seeder, first));
  for (const name of others) addTemplate(seeder, name);
  addTemplate(seeder, '企业购车合同', 'store');
  seeder.at(seeder.daysAgo(32, '10:00'), () => seeder.named('sample contract', () => addSampleContract(seeder)));

  // The sample member has sold a car, and bought one whose contracts are in every state.
  const { records, member } = seeder;
  const sold = records.find(saleTable, { member_uuid: member.memberUuid, uer_payment: true })!.data.car_info_uuid;
  const bought = records.find(carOrderTable, { siteuser_id: member.siteuserId, order_status: 'key_3' })!.data
    .car_info_uuid;
  seeder.at(seeder.daysAgo(45, '16:20'), () => addMemberContracts(seeder, sold, ['success', 'success']));
  seeder.at(seeder.daysAgo(31, '17:05'), () => addMemberContracts(seeder, bought, ['success', 'tosign', 'towrite']));
}
