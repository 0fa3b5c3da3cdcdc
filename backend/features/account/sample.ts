/*
 * Fills the sample member's profile and then replays a sign-in history, oldest first. Each row of
 * `devices` becomes one registration followed by one login, both run inside `seeder.at` for the
 * moment that the row gives.
 */
import type { DevicePlatform } from '../../accounts.ts';
import type { Seeder } from '../../sample/seeder.ts';

const devices: [daysAgo: number, time: string, platform: DevicePlatform, systemInfo: object][] = [
  [41, '21:48', 'darur', { modelName: '岚山 Pad 11', deviceName: '客厅的平板' }],
  [12, '22:05', 'web', { user_agent: '轻舟浏览器/12.4 (Desktop; x64)' }],
  [5, '18:25', 'vykapp', { model: '星澜 S9<XL-2309>', brand: '星澜' }],
  [1, '22:16', 'darur', { modelName: '岚山 X5', deviceName: '小满的手机' }],
];

export function seedAccount(seeder: Seeder): void {
  seeder.member.run('qoruser_member_web.update_member_info', { sex: 'female', birthday: '1994-05-17T00:00:00.000000' });

  const { accounts } = seeder.backend;
  for (const [daysAgo, time, platform, systemInfo] of devices) {
    seeder.at(seeder.daysAgo(daysAgo, time), () => {
      const { installation_id } = accounts.register(systemInfo, platform);
      // The token is for the same member each time, so all four installations end up under one
      // account.
      accounts.login(installation_id, accounts.issueToken(seeder.member.siteuserId));
    });
  }
}
