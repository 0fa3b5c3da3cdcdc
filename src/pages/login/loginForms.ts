/*
 * Holds the content of the login's four views as data: their inputs, links, buttons, captions and
 * element ids. Small factories make the inputs and links that recur, so the views differ in the
 * ids and words they pass in. The designs use the record as it is or spread single views to reword
 * them. An `action` is the name of an event, such as `resetPassword`, which the tests fire on the
 * page.
 */
import type { ZorbelcInputProps } from '../../runtime/views';
import type { LoginView } from './login.store';

export interface Field extends Pick<ZorbelcInputProps, 'type' | 'password' | 'autoComplete'> {
  id: string;
  /**
   * These are also keys of the page's state. `username` carries the mobile number in the views
   * that ask for one: a reset sends it as `mobile`.
   */
  name: 'username' | 'password' | 'password1' | 'password2' | 'code';
  placeholder: string;
}

export interface Control {
  id: string;
  /**
   * The template part derives one name from each view, 'signup' giving `switchToSignup`, so a new
   * `LoginView` widens the union by itself.
   */
  action: 'login' | 'codeLogin' | 'signup' | 'resetPassword' | `switchTo${Capitalize<LoginView>}`;
  text: string;
}

export interface FormView {
  title: string;
  /** In design pixels. */
  titleSize?: number;
  subtitle?: string;
  fields: Field[];
  /** The link that sends a code to the number. */
  sendCode?: string;
  /** At the left and the right end of their row. */
  links: [Control, Control?];
  /** These two show in the designs that have them. */
  retrieve?: Control;
  /**
   * An element id, as `sendCode` is, and not a caption.
   */
  skip?: string;
  submit: Control;
  /**
   * All four are element ids; the words for the two links stand in the `agreement` of the design.
   */
  agreement: { tick: string; text: string; service: string; privacy: string };
}

const mobileField = (id: string): Field => ({
  id,
  name: 'username',
  placeholder: '请输入手机号',
  type: 'number',
  autoComplete: 'tel-national',
});
/**
 * 'one-time-code' lets the system offer the code from a text message above the keyboard.
 */
const codeField = (id: string): Field => ({
  id,
  name: 'code',
  placeholder: '请输入验证码',
  type: 'number',
  autoComplete: 'one-time-code',
});
/**
 * Only the name `password` asks for a stored password. `password1` and `password2` become
 * 'new-password', so that a password manager does not fill the old one into a signup or a reset.
 */
const passwordField = (id: string, name: Field['name'], placeholder: string): Field => ({
  id,
  name,
  placeholder,
  password: true,
  autoComplete: name === 'password' ? 'current-password' : 'new-password',
});
/**
 * The id is a parameter because each view has its own element for the same link: this one is
 * 'View12' in the login view and 'View61' in signup.
 */
const toCode = (id: string): Control => ({ id, action: 'switchToCode', text: '验证码登录' });
const toSignup = (id: string): Control => ({ id, action: 'switchToSignup', text: '注册新用户' });
const toLogin = (id: string): Control => ({ id, action: 'switchToLogin', text: '用户名登录' });
const toRetrieve = (id: string): Control => ({ id, action: 'switchToRetrieve', text: '找回密码' });

/**
 * Each view with a code field also has a `sendCode` link. The retrieve view has a single link, so
 * the second place of its `links` is undefined.
 */
export const loginForms: Record<LoginView, FormView> = {
  login: {
    title: '欢迎登录',
    fields: [
      { id: 'NativeInput2', name: 'username', placeholder: '请输入用户名', autoComplete: 'username' },
      passwordField('NativeInput3', 'password', '请输入密码'),
    ],
    links: [toCode('View12'), toSignup('View13')],
    retrieve: toRetrieve('View149'),
    skip: 'NativeButton1',
    submit: { id: 'NativeButton12', action: 'login', text: '立即登录' },
    agreement: { tick: 'View85', text: 'View84', service: 'View83', privacy: 'View82' },
  },
  code: {
    title: '验证码登录',
    fields: [mobileField('NativeInput6'), codeField('NativeInput5')],
    sendCode: 'View53',
    links: [toLogin('View48'), toSignup('View47')],
    retrieve: toRetrieve('View153'),
    skip: 'NativeButton14',
    submit: { id: 'NativeButton8', action: 'codeLogin', text: '验证码登录' },
    agreement: { tick: 'View92', text: 'View73', service: 'View72', privacy: 'View71' },
  },
  signup: {
    title: '注册新用户',
    fields: [
      mobileField('NativeInput8'),
      codeField('NativeInput7'),
      passwordField('NativeInput9', 'password1', '请输入密码'),
      passwordField('NativeInput10', 'password2', '请再次输入密码'),
    ],
    sendCode: 'View66',
    links: [toCode('View61'), toLogin('View62')],
    submit: { id: 'NativeButton9', action: 'signup', text: '注册新用户' },
    agreement: { tick: 'View93', text: 'View90', service: 'View89', privacy: 'View88' },
  },
  retrieve: {
    title: '找回密码',
    fields: [
      mobileField('NativeInput19'),
      codeField('NativeInput18'),
      passwordField('NativeInput17', 'password1', '请输入新密码'),
      passwordField('NativeInput16', 'password2', '请确认新密码'),
    ],
    sendCode: 'View174',
    links: [toLogin('View168')],
    submit: { id: 'NativeButton13', action: 'resetPassword', text: '确认更改' },
    agreement: { tick: 'View161', text: 'View160', service: 'View159', privacy: 'View158' },
  },
};
