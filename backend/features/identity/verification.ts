/*
 * Checks the form of identity details and marks the caller as identified. The schemas judge each
 * value, while `verify` builds one method for each kind of check and compares that kind with the
 * configured one. The business licence check stands apart: it needs no configured kind and marks
 * nobody.
 */
import { z } from 'zod';
import { arg, forAll, forMembers, type Methods } from '../../methods/index.ts';
import { requiredText } from '../../methods/requiredText.ts';
import { memberTable, Refused } from '../../records/index.ts';
import { isCardNumber, isCreditCode, isIdNumber } from './checkDigits.ts';
import { configTable } from './tables.ts';

// No register is asked: what has a sound form passes. Nothing that is sent is kept.

const name = requiredText('请输入姓名');
const mobile = z.string('请输入手机号').regex(/^1\d{10}$/, '请输入手机号');
const idNum = z
  .string('请输入身份证号')
  .regex(/^\d{17}[0-9xX]$/, '请输入身份证号')
  .refine(isIdNumber, '身份证号有误，请核对后重试');
const cardNo = requiredText('请输入银行卡号').refine(isCardNumber, '银行卡号有误，请核对后重试');

/**
 * The handler ignores the values, since the schemas have judged them by then.
 */
const verify = (kind: string, fields: z.ZodRawShape) =>
  forMembers(fields, (_, { records, caller }) => {
    // The setting is read at each call, so a change applies at once. With `idcard_three` set, the
    // other four methods refuse even sound details.
    if (records.ensure(configTable).data.pnvs_type !== kind) throw new Refused('暂不支持该认证方式');
    records.update(memberTable, caller.member(), { qorbaidu_is_identify: true });
    return { status: 'success' };
  });

export const verification = {
  'qorbaidu_qorconf.get': forAll({}, (_, { records }) => records.ensure(configTable)),

  'qorbaidu_pnvs.mobile_idcard': verify('mobile_idcard', { idNum, mobile }),
  'qorbaidu_pnvs.mobile_name': verify('mobile_name', { name, mobile }),
  'qorbaidu_pnvs.idcard_three': verify('idcard_three', { name, idNum, mobile }),
  'qorbaidu_pnvs.bank_three': verify('bank_three', { name, idNum, cardNo }),
  'qorbaidu_pnvs.bank_four': verify('bank_four', { name, idNum, cardNo, mobile }),

  'qorbaidu_ocr.businesslicense_verification_detailed': forMembers({ verifynum: arg.text }, ({ verifynum }) => {
    if (!verifynum) throw new Refused('请填写统一社会信用代码');
    // Small letters are accepted, and the answer carries the code in capitals.
    if (!isCreditCode(verifynum.toUpperCase())) throw new Refused('统一社会信用代码有误，请核对后重试');
    return { status: 'success', resData: { creditno: verifynum.toUpperCase() } };
  }),
} satisfies Methods;
