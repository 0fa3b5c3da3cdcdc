/**
 * English wording for the agreement pages, keyed by their Chinese text.
 */
export const english = {
  服务协议列表: 'Agreements',
  协议详情: 'Agreement',
  服务协议: 'Terms',
  隐私条款: 'Privacy policy',
  会员协议: 'Membership terms',
  用户服务协议: 'Terms of service',
  隐私政策: 'Privacy policy',
  会员服务协议: 'Membership terms',
};
