export const english = {
  申请注销: 'Delete my account',
  注销原因: 'Reason',
  '温馨提示：注销账号后，您的所有数据和账号信息将全部丢失，账号一旦注销不可恢复，为避免您的个人损失，请谨慎操作。':
    'Deleting your account removes all your data and cannot be undone. Please think it over first.',

  '暂时没有买车、卖车的需要': 'I’m not buying or selling a car',
  '有多个账号，想注销这一个': 'I have another account',
  担心个人信息安全: 'I’m concerned about my data',
  对服务不满意: 'I’m unhappy with the service',
  其他原因: 'Something else',
  '注销原因不存在，请重新选择': 'Choose another reason',
  '您已提交过注销申请，请等待管理员审核': 'Your request is already being reviewed',
  已驳回: 'Rejected',
};
