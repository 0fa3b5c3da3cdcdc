/**
 * Maps the Chinese texts of the partner application to English; the keys must match the originals
 * exactly.
 */
export const english = {
  成为合伙人: 'Become a partner',
  点击身份证人像面: 'ID card: portrait side',
  点击身份证国徽面: 'ID card: emblem side',
  电话: 'Phone',
  身份证号: 'ID number',
  出生年月: 'Born',
  年龄: 'Age',
  门店规模: 'Premises',
  营业执照: 'Licence',
  立即提交: 'Submit',
  '请输入正确身份证号！': 'Please enter a valid ID number.',
};
