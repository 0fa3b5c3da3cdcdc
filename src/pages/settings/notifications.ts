/*
 * Declares the notification settings page as data: one card for push messages as a whole, and a
 * second with the five kinds of notice, which names `receive_push` in `needs`.
 */
import { defineConfigPage } from './defineConfigPage';

export default defineConfigPage({
  slug: 'app_usedcar-qorsts_notify',
  title: '通知设置',
  cards: [
    { rows: [{ caption: '是否接收消息推送', field: 'receive_push' }] },
    {
      needs: 'receive_push',
      rows: [
        { caption: '是否接收点赞通知', field: 'receive_push_like' },
        { caption: '是否接收收藏通知', field: 'receive_push_star' },
        { caption: '是否接收评论通知', field: 'receive_push_comment' },
        { caption: '是否接收关注通知', field: 'receive_push_follow' },
        { caption: '是否接收系统通知', field: 'receive_push_system' },
      ],
    },
  ],
});
