import type { Seeder } from '../../sample/seeder.ts';
import { sendMessage } from './sendMessage.ts';

export function seedMessages({ records, member }: Seeder): void {
  sendMessage(records, member.siteuserId, {
    name: '欢迎加入 Rovaly',
    description: '欢迎加入 Rovaly！每台在售车辆都经过 218 项检测，报告随车公开，祝您早日找到心仪的座驾。',
  });
  member.run('qoruser_message_user.mark_all_read');
}
