/*
 * Declares the privacy settings page as data: two rows that pick from one list of audiences, then
 * three that carry no `choices`.
 */
import { defineConfigPage } from './defineConfigPage';

/**
 * Both audience rows point to this array, so an edit changes the options for comments and private
 * messages alike.
 */
const commentChoices = [
  { value: 'all', label: '所有人' },
  { value: 'follows', label: '我关注的人' },
  { value: 'friends', label: '互相关注的人' },
  { value: 'none', label: '没有人' },
];

export default defineConfigPage({
  slug: 'app_usedcar-qorsts_privacy',
  title: '隐私设置',
  cards: [
    {
      rows: [
        { caption: '谁可以评论我', field: 'comment_privacy_type', choices: commentChoices },
        { caption: '谁可以私信我', field: 'chat_privacy_type', choices: commentChoices },
      ],
    },
    {
      rows: [
        { caption: '隐藏我的关注列表', field: 'hide_follows' },
        { caption: '隐藏我的粉丝列表', field: 'hide_fans' },
        { caption: '开启个性化推荐', field: 'is_personalization' },
      ],
    },
  ],
});
