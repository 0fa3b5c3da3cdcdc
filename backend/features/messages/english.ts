/**
 * Gives the English for the Chinese texts that messages show, keyed by the whole Chinese text. The
 * first five keys are the labels of `message_type` in tables.ts, and many of the others are
 * notices from sample.ts. A key has to match its source character for character, full-width
 * punctuation included, so rewording a notice means changing its key here as well. A notice with a
 * description is entered under that description, as its short title is not what readers see; one
 * without, such as '系统维护已完成，感谢您的耐心等待。', is entered under its `name`.
 */
export const english = {
  系统通知: 'Notice',
  订单消息: 'Orders',
  车辆消息: 'Cars',
  账户消息: 'Account',
  活动消息: 'Offers',

  '您的发票已开具。前往发票中心可下载发票，或为其他订单合并开票。':
    'Your invoice is ready. Go to Invoices to download it or to merge other orders.',
  '车载好物限时秒杀，数量有限，先到先得。': 'Car accessories are on flash sale while supplies last.',
  '上传身份证照片，即可查看识别出的信息。识别结果不会保存。':
    'Upload photos of your ID to see what we can read. The results aren’t saved.',
  '上传行驶证照片，即可查看识别出的信息。识别结果不会保存。':
    'Upload photos of your vehicle license to see what we can read. The results aren’t saved.',
  '以公司名义买卖车辆，请先上传营业执照。': 'Buying or selling as a company? Upload your business license first.',
  '实名认证后，看车、签约更放心。': 'Verify your identity for safer viewings and contracts.',
  '长途出行前请检查胎压、机油和防冻液。到店可免费做一次 12 项安全检查。':
    'Check your tires, oil and coolant before a long trip. Our 12-point safety check is free.',
  '拿不定主意？把收藏的车放在一起，配置差别一目了然。': 'Can’t decide? Compare your saved cars side by side.',
  '机油、滤芯和车载电器已上架商城。': 'Oil, filters and car electronics are now in the shop.',
  '设置密码后，收不到短信时也能登录。': 'Set a password so you can log in without a text message.',
  '办理过户请带齐身份证、登记证书和行驶证，异地迁入另需居住证明。':
    'For a transfer, bring your ID, registration certificate and vehicle license. From another city, bring proof of residence too.',
  '推荐亲友买车卖车，成交即有奖励。': 'Refer a friend and get a reward when they buy or sell.',
  '想卖车？填写车况，评估师会在一个工作日内与您联系。':
    'Selling? Tell us about your car and we’ll call within one business day.',
  '我们更新了服务协议和隐私政策，欢迎查阅。': 'We’ve updated our terms and privacy policy.',
  '每天签到都有积分，连续签到奖励更多。': 'Check in daily for points. Streaks earn more.',
  '看车时请留意轮胎生产日期、保养记录和随车钥匙数量，顾问会陪您逐项核对。':
    'At a viewing, check the tires’ age, the service records and the keys. Your advisor will help.',
  '本周有一批一手家用车到店，均已完成检测。': 'One-owner family cars arrived this week, all inspected.',
  '请通过平台支付定金和车款。工作人员不会向您索要验证码或密码。':
    'Always pay in the app. We’ll never ask for your code or password.',
  '领券中心上新，养护用品下单前记得先领券。': 'New coupons are in. Claim one before you order car care products.',
  '换一张喜欢的头像，让顾问和车友一眼认出您。': 'Add a photo so advisors and other drivers recognize you.',
  '欢迎加入 Rovaly！每台在售车辆都经过 218 项检测，报告随车公开，祝您早日找到心仪的座驾。':
    'Welcome to Rovaly! Every car passes a 218-point inspection, and its report is open to you.',
  '每月会员日可领大额券，轮胎、刹车件都能用。':
    'Member day brings big coupons every month, good for tires and brakes too.',
  '门店营业时间调整为每天 9:00 至 19:00。': 'Our stores are now open daily from 9:00 to 19:00.',
  '系统维护已完成，感谢您的耐心等待。': 'Maintenance is done. Thank you for your patience.',
  '客服服务时间延长至工作日 20:00。': 'Support is now there until 20:00 on weekdays.',
};
