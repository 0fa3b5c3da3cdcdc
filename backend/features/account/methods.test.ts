/*
 * Checks the account methods through calls by a member, a newcomer, staff and a guest: listing and
 * removing devices, editing the profile and recording an invitation. The tests share one backend,
 * so what one writes stays for the next; the device tests add fresh logins through logIn.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { callEndpoint, createContext } from '../../api/call.ts';
import type { Device } from '../../accounts.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';

const { backend, guest, member, newcomer, staff } = openTestBackend();

const LIST = 'qoraccount_installation_web.list';
const REMOVE = 'qoraccount_installation_web.logout_installation';
const INVITE = 'qorigft_inviterecord_web.create_or_get';

/**
 * Registers a new installation and logs it in. The context is built anew at each call, so a device
 * logged out in the meantime shows up without a user.
 */
function logIn(siteuserId: number) {
  const { installation_id: installationId } = backend.accounts.register({});
  const token = backend.accounts.issueToken(siteuserId);
  backend.accounts.login(installationId, token);
  const context = () => createContext(backend, { installationId, token, lang: '', root: 'http://localhost' });
  return { installationId, context };
}

/**
 * Asks the backend for the calling device's own numeric id, which the list's answer can then be
 * checked against.
 */
const detailOf = async ({ context }: ReturnType<typeof logIn>) =>
  (await callEndpoint('post/darur/get_installation_detail', {}, context())) as { installation: { id: number } };

test('a member lists their own devices, by ids that are of no use in a request', async () => {
  const phone = logIn(member.siteuserId);
  const devices: Device[] = member.run(LIST, { limit: 20, offset: 0 }).objects;
  assert.equal(devices[0].id, (await detailOf(phone)).installation.id);
  assert.deepEqual(new Set(devices.map((device) => device.mobile_platform)), new Set(['darur', 'vykapp', 'web']));
  // The installation id identifies a device in requests, so it must not appear in the list.
  assert.ok(!JSON.stringify(devices).includes(phone.installationId));
  assert.deepEqual(staff.run(LIST).objects, []);
  assert.deepEqual(guest.run(LIST).objects, []);
});

test("removing logs a device out, but neither the calling one nor another person's", async () => {
  const [phone, tablet] = [logIn(newcomer.siteuserId), logIn(newcomer.siteuserId)];
  const [phoneId, tabletId] = [(await detailOf(phone)).installation.id, (await detailOf(tablet)).installation.id];
  const remove = async (id: number) => ((await phone.context().run(REMOVE, { id })) as { message?: string }).message;

  // Another person's device gets the same answer as one that does not exist.
  assert.equal(staff.attempt(REMOVE, { id: tabletId }).message, '设备不存在或已退出登录');
  assert.equal(await remove(phoneId), '不能移除当前设备');
  assert.ok(tablet.context().caller.siteuser);
  assert.equal(await remove(tabletId), undefined);
  assert.equal(tablet.context().caller.siteuser, null);
  assert.ok(phone.context().caller.siteuser);
});

test('the profile takes sex and birthday and nothing else, from staff too', () => {
  const profile = { sex: 'female', birthday: '1992-05-17T00:00:00.000000' };
  // The name and the staff flag are sent along but must come back unchanged.
  const { data } = staff.run('qoruser_member_web.update_member_info', {
    ...profile,
    name: '某人',
    is_staff: false,
  }).object;
  assert.deepEqual(
    [data.sex, data.birthday.slice(0, 10), data.name, data.is_staff],
    ['female', '1992-05-17', '周予安', true],
  );
  assert.equal(member.attempt('qoruser_member_web.update_member_info', { sex: 'other' }).status, 'error');
});

test('the caller is invited, once, by another existing user', () => {
  assert.equal(newcomer.attempt(INVITE, { inviter_id: newcomer.siteuserId }).message, '不能邀请自己');
  assert.equal(newcomer.attempt(INVITE, { inviter_id: 987654321 }).message, '邀请人不存在');
  assert.equal(newcomer.attempt(INVITE).message, '邀请人不存在');

  // The inviter's id may come as text. The acceptor_id sent here is ignored: the record names the
  // caller, not staff.
  const { object } = newcomer.run(INVITE, { inviter_id: String(member.siteuserId), acceptor_id: staff.siteuserId });
  assert.deepEqual([object.data.inviter_id, object.data.acceptor_id], [member.siteuserId, newcomer.siteuserId]);
  // A second inviter changes nothing; the first record comes back.
  assert.deepEqual(newcomer.run(INVITE, { inviter_id: staff.siteuserId }).object, object);
});
