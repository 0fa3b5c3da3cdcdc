/**
 * Gives the English texts of the pages that verify people and companies and read their documents.
 * Captions and placeholders are generated from two lists of nouns, and the other sentences are
 * written out. From 手机号 come 'Mobile number' and, for 请填写手机号, 'Enter the mobile number'.
 */
const verificationRows = {
  姓名: 'name',
  手机号: 'mobile number',
  身份证号: 'ID number',
  银行卡号: 'card number',
  企业名称: 'company',
  统一社会信用代码: 'credit code',
  法人姓名: 'legal person',
};

/**
 * Nouns start in lower case unless they are abbreviations, since they also stand inside a
 * sentence. 姓名 and 身份证号 occur in both lists and must keep the same noun, because the later spread
 * overwrites the earlier caption.
 */
const documentRows = {
  姓名: 'name',
  民族: 'ethnicity',
  性别: 'sex',
  住址: 'address',
  身份证号: 'ID number',
  签发机关: 'authority',
  号牌号码: 'plate number',
  车辆类型: 'vehicle type',
  所有人: 'owner',
  使用性质: 'use',
  品牌型号: 'model',
  车辆识别代号: 'VIN',
  发动机号码: 'engine number',
  注册日期: 'reg. date',
  发证日期: 'issue date',
  发证单位: 'issuer',
  总质量: 'gross weight',
  整备质量: 'kerb weight',
  外廓尺寸: 'dimensions',
  燃油类型: 'fuel',
  检验记录: 'inspections',
  证芯编号: 'serial number',
  核定载人数: 'seats',
  档案编号: 'file number',
};

/** Each row's caption, and its placeholder: the caption behind `prompt`. */
const textsOf = (rows: Record<string, string>, prompt: string): Record<string, string> =>
  Object.fromEntries(
    Object.entries(rows).flatMap(([caption, noun]) => [
      [caption, noun[0].toUpperCase() + noun.slice(1)],
      [prompt + caption, `Enter the ${noun}`],
    ]),
  );

export const english = {
  ...textsOf(verificationRows, '请填写'),
  ...textsOf(documentRows, '请输入'),
  '实名仅用于您是否为真人用户，不会对信息做任何采集与保留，请放心使用。':
    'This only shows that you are a real person. None of these details is kept.',
  '该操作仅对企业进行认证，不会对信息做任何采集与保留，请放心使用。':
    'This only verifies the company. None of these details is kept.',
  实名认证: 'Verify your identity',
  企业认证: 'Verify a company',
  '更加真实，更受欢迎': 'Verified users are trusted more',
  请您使用有效信息认证: 'Please give valid details',
  立即认证: 'Verify',
  营业执照: 'Business licence',
  身份证识别: 'Scan an ID card',
  行驶证识别: 'Scan a vehicle licence',
  证件图片: 'Pictures',
  个人信息: 'Details',
};
