import { sampleAddresses } from './methods.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { toPdf } from '../../media/toPdf.ts';
import { carOrderTable } from '../carOrders/tables.ts';
import { carTable } from '../cars/tables.ts';
import { fillContract, signContract } from './steps.ts';
import { contractEntryTable, contractTable, templateTable } from './tables.ts';

/** The contract that the app shows when it is given none: signed long ago, between people who don't exist. */
function addSampleContract(seeder: Seeder): void {
  const contract = seeder.add(contractTable, {
    name: '二手车买卖合同（示例）',
    initname: '张小凡',
    initmobile: '13800000000',
    signname: 'Rovaly 二手车',
    signmobile: '13800000100',
    state: 'success',
  });
  const sold = seeder.records.find(carTable, { car_status: 'key_2' }, ['id'])!;
  seeder.add(contractEntryTable, {
    contract_uuid: contract.uuid,
    car_info_uuid: sold.uuid,
    state: 'success',
    ...sampleAddresses,
    filled: { name: '张小凡', id_number: '540102199001010000', mobile: '13800000000', place: '拉萨城关区旗舰店' },
    signed_at: seeder.daysAgo(30),
  });
}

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

/** The car that the sample member has bought has a contract in each state. */
function addMemberContracts(seeder: Seeder): void {
  const { records, member } = seeder;
  const { car_info_uuid } = records.find(carOrderTable, {
    siteuser_id: member.siteuserId,
    order_status: 'key_3',
  })!.data;
  const filled = { name: '林小满', id_number: '540102199001010000', mobile: member.mobile, place: '拉萨城关区旗舰店' };

  for (const [index, state] of (['success', 'tosign', 'towrite'] as const).entries()) {
    const { uuid } = records.find(templateTable, { name: templateNames[index] })!;
    const { object } = member.run('qorsigned_contract_web.submit', {
      uuid,
      car_info_uuid,
      initname: filled.name,
      initmobile: filled.mobile,
    });
    const entry = records.find(contractEntryTable, { contract_uuid: object.uuid })!;
    if (state === 'towrite') continue;
    const filledIn = fillContract(records, entry, filled);
    if (state === 'success') signContract(records, filledIn, records.get(contractTable, object.id)!);
  }
}

export function seedContracts(seeder: Seeder): void {
  seeder.named('sample contract', () => addSampleContract(seeder));
  const [first, ...others] = templateNames;
  seeder.named('sample contract template', () => addTemplate(seeder, first));
  for (const name of others) addTemplate(seeder, name);
  addTemplate(seeder, '企业购车合同', 'store');
  seeder.at(seeder.daysAgo(31, '17:05'), () => addMemberContracts(seeder));
}
