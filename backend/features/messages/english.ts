export const english = {
  系统通知: 'Notice',
  订单消息: 'Orders',
  车辆消息: 'Cars',
  账户消息: 'Account',
  活动消息: 'Offers',
};
