import { sampleAddresses } from './methods.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { carTable } from '../cars/tables.ts';
import { contractEntryTable, contractTable } from './tables.ts';

/** The contract that the app shows when it is given none: signed long ago, between people who don't exist. */
function addSampleContract(seeder: Seeder): void {
  const contract = seeder.add(contractTable, {
    name: '二手车买卖合同（示例）',
    initname: '张小凡',
    initmobile: '13800000000',
    signname: 'Rovaly 二手车',
    signmobile: '4000000100',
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

export function seedContracts(seeder: Seeder): void {
  seeder.named('sample contract', () => addSampleContract(seeder));
}
