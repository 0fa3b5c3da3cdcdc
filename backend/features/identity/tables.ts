/*
 * Defines the settings table whose one field names the only identity check that `verify` lets
 * through, `idcard_three` by default.
 */
import { choice, defineTable, published } from '../../records/index.ts';

export const configTable = defineTable('qorbaidu_qorconf', {
  fields: {
    pnvs_type: choice(
      {
        mobile_idcard: '手机号与身份证号',
        mobile_name: '手机号与姓名',
        idcard_three: '身份三要素',
        bank_three: '银行卡三要素',
        bank_four: '银行卡四要素',
      },
      { caption: '认证方式', default: 'idcard_three' },
    ),
  },
  ...published,
});
