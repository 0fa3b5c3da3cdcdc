/*
 * Gives the English for the Chinese texts of the order and payment pages. Each key is the Chinese
 * text itself, so a text that is reworded elsewhere needs its key changed here too. That holds for
 * the payment captions in `kinds.ts` and for the remarks that `takeStep` writes to an order's log,
 * such as the one from `openOrder`.
 */
import type { Translations } from '../../feature.ts';

/**
 * Punctuation and spaces are part of a key: the order number has one entry with a wide colon and
 * one without. Where the English ends in a colon and a space, the space stands in for the width of
 * the Chinese colon. The log remarks are worded for the buyer, hence "Cancelled by you".
 */
export const english: Translations = {
  支付页: 'Payment', 选择支付方式: 'Payment method', 立即支付: 'Pay now', '当前余额：': 'Balance: ', 还剩: 'Pay within', 订单自动取消: 'or it is cancelled',
  请转账至以下账号并上传付款凭证: 'Transfer to this account and upload the receipt', '户 名：': 'Name:', '卡 号：': 'Account:', '开户行：': 'Bank:',
  请输入付款备注: 'Enter a payment note', 付款凭证图片: 'Receipt pictures', 点击上传: 'Upload',
  微信支付: 'WeChat Pay', 支付宝支付: 'Alipay', 余额支付: 'Balance', '余额+微信支付': 'Balance + WeChat Pay', 银行转账: 'Bank transfer', 货到付款: 'Cash on delivery', 分批支付: 'In parts',
  支付结果: 'Payment result', 支付失败: 'Not paid', 支付成功: 'Paid', 如已支付请等待页面刷新: 'If you have paid, please wait a moment', 感谢您的支持: 'Thank you',
  如已支付请刷新页面: 'If you have paid, please refresh', 如果已支付请等待页面自动更新: 'If you have paid, this page updates by itself',
  查看订单: 'View order', 去首页: 'Home', 拼团详情: 'Group details', '订单编号：': 'Order no.: ', '商品名称：': 'Item: ', '下单时间：': 'Ordered: ',
  订单列表: 'Orders', 待付款: 'To pay', 待发货: 'To ship', 已发货: 'Shipped', 已完成: 'Done', 已取消: 'Cancelled', 时间筛选: 'Dates', 至: 'to', 重置: 'Reset', 查看详情: 'Details',
  商品订单: 'Goods', 服务订单: 'Service', 秒杀订单: 'Flash sale', 充值订单: 'Top-up', 会员卡订单: 'Membership card', 组合支付订单: 'Combined payment',
  复制: 'Copy', 展开全部: 'Show all', 收起: 'Show less', 暂无物流轨迹: 'No tracking yet', 配送时间段: 'Delivery window', 商品信息: 'Items', 售后: 'Returns', 联系客服: 'Contact support',
  服务人员: 'Served by', 服务时间: 'Service time', 服务档期: 'Slot', 商品总价: 'Items total', 运费: 'Shipping', 促销优惠: 'Promotion', 卡券优惠: 'Coupon', 积分抵扣: 'Paid by points', 使用积分: 'Points used', 应付总额: 'Total',
  订单编号: 'Order no.', 订单类型: 'Order type', 支付方式: 'Paid by', 订单留言: 'Note', 发票信息: 'Invoice', 查看发票: 'View invoice', 下单时间: 'Ordered', 支付超时时间: 'Pay by', 支付时间: 'Paid', 自动确认时间: 'Confirms itself', 售后截止时间: 'Returns until', 订单日志: 'History',
  返回: 'Back', 取消订单: 'Cancel order', 立即付款: 'Pay now', 分批付款: 'Pay in parts', 确认收货: 'Confirm receipt', 订单不存在: 'No such order',
  '订单已提交，等待付款': 'Order placed', 商家已发货: 'Shipped by the shop', 买家取消订单: 'Cancelled by you', '买家确认收货，订单已完成': 'Receipt confirmed', '超时未付款，订单自动取消': 'Cancelled: not paid in time', '系统自动确认收货，订单已完成': 'Receipt confirmed automatically',
};
