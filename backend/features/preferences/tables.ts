/*
 * Defines the table of a member's preferences. The choices are declared once and used twice, as
 * fields and as the list of writable names, so a field added to them can be saved without a
 * further change.
 */
import { bool, choice, defineTable, siteuser } from '../../records/index.ts';

const audiences = { all: '所有人', follows: '我关注的人', friends: '互相关注的人', none: '没有人' };

const choices = {
  comment_privacy_type: choice(audiences, { caption: '谁可以评论我', default: 'all' }),
  chat_privacy_type: choice(audiences, { caption: '谁可以私信我', default: 'all' }),
  hide_follows: bool({ default: false }),
  hide_fans: bool({ default: false }),
  is_personalization: bool({ default: true }),
  receive_push: bool({ default: true }),
  receive_push_like: bool({ default: true }),
  receive_push_star: bool({ default: true }),
  receive_push_comment: bool({ default: true }),
  receive_push_follow: bool({ default: true }),
  receive_push_system: bool({ default: true }),
};

/**
 * The owner is a field but not a writable one, so no form can hand the record to another member.
 */
export const memberConfigTable = defineTable('qoruser_config', {
  fields: { siteuser_id: siteuser({ required: true }), ...choices },
  owner: 'siteuser_id',
  writable: Object.keys(choices) as (keyof typeof choices)[],
  ignored: 'others',
  depth: 0,
});
