export const english = {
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
