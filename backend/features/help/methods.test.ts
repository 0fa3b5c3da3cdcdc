/*
 * Exercises the feedback methods through different callers on a test backend: what a submission
 * needs, which parts of it are kept, who sees it and who may close it. The helpers submit a sound
 * form unless a test overrides part of it, and act as the newcomer unless told otherwise.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { feedbackReasonTable, feedbackTable } from './tables.ts';

const { records, guest, member, newcomer, staff } = openTestBackend();

const form = { name: '打不开', feedback_reason_uuid: records.all(feedbackReasonTable)[0].uuid };
/**
 * Uses attempt, so that a refusal comes back as a result whose message can be compared.
 */
const submit = (more = {}, person: typeof guest = newcomer) =>
  person.attempt('qorhelp_feedback.submit_feedback', { ...form, ...more });
const close = (uuid: string, person: typeof guest = newcomer) =>
  person.attempt('qorhelp_feedback_web.user_mark_closed', { uuid });

test('feedback needs a login, a text, a known reason and stored pictures', () => {
  assert.equal(submit({}, guest).message, '请先登录');
  assert.equal(submit({ name: '' }).message, '请填写详细描述');
  // The reason is looked up before the text is checked, so this case needs no particular name.
  assert.equal(submit({ feedback_reason_uuid: 'gone' }).message, '请选择反馈类型');
  assert.equal(submit({ images: [{ value: 'http://elsewhere.test/a.png' }] }).message, '图片无效，请重新上传');
  // Each drawing is drawn to see whether there is one.
  assert.equal(submit({ images: Array(20_000).fill({ value: 'avatar/1.svg' }) }).message, '图片过多，请删减后再试');
});

test('a picture keeps only what is known of pictures', () => {
  const known = {
    type: 'image',
    value: 'avatar/1.svg',
    name: '1.svg',
    url: '',
    data: { key: 'avatar/1.svg', size: 7 },
  };
  // The extra keys sit at both levels, beside the picture's own and inside its data, and both have
  // to go.
  const sent = { ...known, _display_name: '8.8折', data: { ...known.data, summary: '8.8折' } };
  assert.deepEqual(submit({ images: [sent] }).object.data.images, [known]);
});

test('it starts open without a reply, and is listed for its writer alone, newest first', () => {
  submit();
  // A single space counts as text, and the sent state and reply must not reach the row.
  submit({ name: ' ', state: 'done', reply: '已赔偿' });
  const { objects } = newcomer.run('qorhelp_feedback_web.list_my');
  const { name, state, reply, image } = objects[0].data;
  assert.deepEqual([objects.length, name, state, reply, image], [2, ' ', 'open', '', '']);
  assert.deepEqual(staff.run('qorhelp_feedback_web.list_my').objects, []);
});

test('only its writer closes it, and only while it is open', () => {
  const { uuid } = submit().object;
  // The refused attempts leave the feedback open, which the next line relies on.
  for (const other of [guest, member, staff]) assert.equal(close(uuid, other).status, 'error');
  assert.equal(close(uuid).object.data._state_display, '已关闭');
  // A feedback in state 'doing' can't be closed, not even by its writer.
  assert.equal(close(records.find(feedbackTable, { state: 'doing' })!.uuid, member).status, 'error');
});
