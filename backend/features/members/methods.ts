import { refuse } from '../../methods/method.ts';
import type { Methods } from '../../methods/method.ts';

export const methods: Methods = {
  'qoruser_member_web.get_create_member'(_, { records, caller }) {
    const member = caller.member();
    return member
      ? { status: 'success', object: records.get('qoruser_member', member.uuid) }
      : refuse('请先登录', { message_type: 'not_login' });
  },
};
