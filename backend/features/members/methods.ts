import { forMembers, type Methods } from '../../methods/index.ts';

export const methods: Methods = {
  'qoruser_member_web.get_create_member': forMembers({}, (_, { caller }) => ({
    status: 'success',
    object: caller.member(),
  })),
};
