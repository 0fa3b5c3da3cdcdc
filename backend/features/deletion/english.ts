/**
 * Pairs the Chinese wording of account deletion with its English: the form, the reasons, the
 * refusals and a state. The Chinese text itself is the key, so rewording a message in methods.ts,
 * obstacles.ts or the reasons parts it from its English until the key changes too. In these plain
 * quotes `${t1}` and `${name}` are literal text, marking where the finished message has an amount
 * such as 12.50 or a product name.
 */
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

  '账户还有余额 ¥${t1}，请用完后再申请注销': 'You still have ¥${t1} in your balance. Use it up first.',
  '您还有佣金 ¥${t1} 尚未到账，请到账并用完后再申请注销':
    'You have ¥${t1} in commission on its way. Wait for it, then use it up.',
  '订单“${name}”尚未完成，请完成或取消后再申请注销': 'Your order “${name}” is still open. Complete or cancel it first.',
  '您有提现申请正在处理，请完成后再申请注销': 'You have an open withdrawal. Wait until it is settled.',
  '您有售后申请正在处理，请完成后再申请注销': 'You have an open after-sales request. Wait until it is settled.',
  '您的店铺还有未完成的订单，请暂停营业，待订单完成后再申请注销':
    'Your store still has open orders. Pause it, and wait until they are complete.',
  '您有购车订单尚未完成，请完成或取消后再申请注销': 'You have an open car order. Complete or cancel it first.',
  '您有车辆正在出售或待结清车款，请取消出售或结清后再申请注销':
    'A car of yours is for sale or not paid out yet. Withdraw it or wait for the payout.',
};
