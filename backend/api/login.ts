/*
 * Handles logging in, signing up, password resets, the binding of numbers and profile changes.
 * What sends or uses up a code sits in byCode and passes through answeredAgain, while the password
 * login and set_userinfo run anew on each request. A handler that takes a code gets a pair of
 * functions from sentCode, asks refuse first, makes its other refusals, and calls useUp just
 * before it writes. Keep that order: a refused request then leaves the code unspent. Accounts come
 * from accounts.find, or from register where a number is new.
 */
import { registered } from '../accounts.ts';
import { checkPassword, hashPassword } from '../login/passwords.ts';
import { siteuserTable, refuse } from '../records/index.ts';
import { isStoredPicture } from '../uploads/isStoredPicture.ts';
import type { Endpoint, EndpointContext, Endpoints } from './endpoint.ts';

const shortestPassword = 8;
/**
 * Bounds new passwords, avatars and nicknames alike; 255 itself is still accepted.
 */
const longestText = 255;

type Fields = Record<string, unknown>;

/**
 * Anything but a string becomes an empty text, which then fails isMobile. Passwords don't go
 * through here, so spaces around them count.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value.trim() : '');
const isMobile = (mobile: string) => /^\d{11}$/.test(mobile);

/**
 * Answers null for a pair that may be stored. Seven characters are refused, 8 to 255 pass, 256 are
 * refused.
 */
function refusePasswords({ password1, password2 }: Fields): string | null {
  // The type is checked first, so that callers may later pass password1 through String without
  // changing it.
  if (typeof password1 !== 'string' || password1.length < shortestPassword)
    return `密码至少需要 ${shortestPassword} 位`;
  if (password1.length > longestText) return '密码过长';
  return password1 === password2 ? null : '两次输入的密码不一致';
}

function sendCode(number: string, { smsCodes, accounts, caller }: EndpointContext) {
  if (!isMobile(number)) return refuse('请输入11位手机号');
  if (!caller.installationId) return refuse('设备未注册，请重新打开应用');
  // The third argument is the same trier that sentCode works out, so a code is sent and checked
  // under one key.
  const refusal = smsCodes.send(number, caller.installationId, accounts.trierOf(number, caller.installationId));
  return refusal ? refuse(refusal) : { status: 'success' };
}

/** The code that the caller has been sent at this number. */
function sentCode(number: string, { smsCodes, accounts, caller }: EndpointContext) {
  // Worked out once, so that the check and the using up concern the same code.
  const trier = accounts.trierOf(number, caller.installationId);
  return { refuse: (code: unknown) => smsCodes.check(trier, textOf(code)), useUp: () => smsCodes.useUp(trier) };
}

/** For what uses up a code, or a turn to be sent one: a phone that has lost the answer gets the same once more. */
const answeredAgain = (endpoints: Endpoints): Endpoints =>
  Object.fromEntries(
    Object.entries(endpoints).map(([path, endpoint]): [string, Endpoint] => [
      path,
      (fields, context) => {
        const { key, caller, loginReplies } = context;
        // Kept as a function, so that loginReplies.once can decide whether the endpoint runs at
        // all.
        const work = () => endpoint(fields, context);
        // Without a request key or an installation a repetition can't be recognized, and the
        // endpoint runs each time.
        if (!key || !caller.installationId) return work();
        return loginReplies.once([caller.installationId, caller.siteuser?.id, key, path, fields], work);
      },
    ]),
  );

/**
 * Signing up and whatever is hooked on registered share one transaction, so that an account isn't
 * kept when that work fails.
 */
const register = (number: string, { records, accounts, credentials }: EndpointContext) =>
  records.transaction(() => {
    const account = accounts.signUp(number);
    registered.call(records, { account, cookies: credentials.cookies ?? '' });
    return account;
  });

/**
 * A new endpoint that sends or uses up a code belongs here, since login wraps this whole table in
 * answeredAgain.
 */
const byCode: Endpoints = {
  'post/verification_code/send_verify_code': ({ mobile }: Fields, context) => sendCode(textOf(mobile), context),

  'post/capi_company_account/send_siteuser_reset_token': ({ mobile }: Fields, context) => {
    const { siteuser } = context.caller;
    if (!siteuser) return refuse('请先登录');
    // An account without a number is refused here, too: its mobile is null, and textOf gives a
    // string. Past this line the number is therefore a string.
    if (textOf(mobile) !== siteuser.mobile) return refuse('请使用账号绑定的手机号');
    return sendCode(siteuser.mobile, context);
  },

  /** Whoever holds the number holds its account; the first login makes it. */
  'post/capi_company_account/login_with_mobile': ({ mobile, code }: Fields, context) => {
    const { accounts } = context;
    const number = textOf(mobile);
    const sent = sentCode(number, context);
    const refusal = sent.refuse(code);
    if (refusal) return refuse(refusal);
    sent.useUp();
    // The sign-up runs only when nobody has the number, so a later login finds the same account.
    const account = accounts.find(number) ?? register(number, context);
    return { status: 'success', siteuser_token: accounts.issueToken(account.id) };
  },

  /** Also gives a password to an account that a code login has made. */
  'post/capi_company_account/signup_with_mobile': async (fields: Fields, context) => {
    const { records, accounts } = context;
    const number = textOf(fields.mobile);
    const sent = sentCode(number, context);
    // The passwords come first: a mistyped repetition is answered without putting the code to the
    // check.
    const refusal = refusePasswords(fields) ?? sent.refuse(fields.code);
    if (refusal) return refuse(refusal);
    const known = accounts.find(number);
    // An account without a hash goes on and gets its first password. One with a hash is refused
    // before useUp, so the code remains unspent.
    if (known?.data.password_hash) return refuse('该手机号已注册，请直接登录');
    // Must stay ahead of the hashing below: other requests can run during that await, and they
    // must find the code used up.
    sent.useUp();
    const account = known ?? register(number, context);
    records.update(siteuserTable, account, { password_hash: await hashPassword(String(fields.password1)) });
    return { status: 'success', siteuser_token: accounts.issueToken(account.id) };
  },

  'post/capi_company_account/reset_password_by_mobile': async (fields: Fields, context) => {
    const { records, accounts, caller } = context;
    const number = textOf(fields.mobile);
    const sent = sentCode(number, context);
    const refusal = refusePasswords(fields) ?? sent.refuse(fields.code);
    if (refusal) return refuse(refusal);
    const account = accounts.find(number);
    // Told only after the code was right, so a stranger to the number doesn't learn whether it has
    // an account.
    if (!account) return refuse('该手机号尚未注册');
    sent.useUp();
    records.update(siteuserTable, account, { password_hash: await hashPassword(String(fields.password1)) });
    // The password login counts under the second of these keys. Clearing it lets the new password
    // be tried at once on this installation.
    for (const trier of [number, accounts.trierOf(number, caller.installationId)]) accounts.passwordTries.forget(trier);
    // The installation is passed only if the caller is logged in to the very account being reset.
    // A guest, or somebody logged in to another account, gives null.
    accounts.logoutEverywhere(account.id, caller.siteuser?.id === account.id ? caller.installationId : null);
    return { status: 'success' };
  },

  'post/psiteuser/bind_mobile': ({ mobile, code }: Fields, context) => {
    const { records, accounts, caller } = context;
    if (!caller.siteuser) return refuse('请先登录');
    // Binding thus never replaces a number; the old one has to go through unbind_mobile first.
    if (caller.siteuser.mobile) return refuse('请先解绑当前手机号');
    const number = textOf(mobile);
    if (!isMobile(number)) return refuse('请输入11位手机号');
    // The code comes first: only who holds a number learns whether it is taken.
    const sent = sentCode(number, context);
    const refusal = sent.refuse(code);
    if (refusal) return refuse(refusal);
    const holder = accounts.find(number);
    if (holder && holder.id !== caller.siteuser.id) return refuse('该手机号已绑定其他账号');
    sent.useUp();
    records.update(siteuserTable, caller.siteuser, { mobile: number, unbound_mobile: null });
    return { status: 'success' };
  },

  'post/psiteuser/unbind_mobile': ({ code }: Fields, context) => {
    const { records, caller } = context;
    if (!caller.siteuser) return refuse('请先登录');
    // The number is the account's own and not one from the request, so the code must have gone to
    // the phone that is being unbound.
    const number = caller.siteuser.mobile;
    if (!number) return refuse('您的账号尚未绑定手机');
    const sent = sentCode(number, context);
    const refusal = sent.refuse(code);
    if (refusal) return refuse(refusal);
    sent.useUp();
    // The number moves to unbound_mobile, and bind_mobile empties that field again.
    records.update(siteuserTable, caller.siteuser, { mobile: null, unbound_mobile: number });
    return { status: 'success' };
  },
};

export const login: Endpoints = {
  ...answeredAgain(byCode),

  'post/capi_company_account/login': async ({ username, password }: Fields, { accounts, caller }) => {
    const mobile = textOf(username);
    // Nothing else is a name, and what is counted is kept for a while.
    if (!isMobile(mobile)) return refuse('用户名或密码错误');
    const trier = accounts.trierOf(mobile, caller.installationId);
    // Counted before the check, so that tries sent at the same moment count too.
    if (!accounts.passwordTries.take(trier)) return refuse('密码错误次数过多，请稍后再试，或使用验证码登录');
    const account = accounts.find(mobile);
    // Runs even without an account or a hash. The cut leaves 256 characters of a longer text, one
    // more than a password may have, so that it can't shrink into a valid one.
    const isRight = await checkPassword(
      String(password ?? '').slice(0, longestText + 1),
      account?.data.password_hash ?? undefined,
    );
    // An unknown number, an account without a password and a wrong password get the same answer,
    // which doesn't tell them apart.
    if (!account || !isRight) return refuse('用户名或密码错误');
    accounts.passwordTries.forget(trier);
    return { status: 'success', siteuser_token: accounts.issueToken(account.id) };
  },

  'post/psiteuser/set_userinfo': ({ avatar, nickname }: Fields, { records, caller }) => {
    if (!caller.siteuser) return refuse('请先登录');
    // A field that is missing or null stays as it is in the record. An empty string counts as
    // given and is written.
    const given = Object.entries({ avatar, nickname }).filter(([, value]) => value !== undefined && value !== null);
    if (given.some(([, value]) => typeof value !== 'string' || value.length > longestText))
      return refuse('头像或昵称无效');
    // An address elsewhere would be told of everybody who sees the picture.
    if (avatar && avatar !== caller.siteuser.avatar && !isStoredPicture(records, String(avatar)))
      return refuse('头像无效，请重新上传');
    records.update(siteuserTable, caller.siteuser, Object.fromEntries(given));
    return { status: 'success' };
  },
};
