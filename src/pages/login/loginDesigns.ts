/*
 * Describes each look of the login as one object: its template number, the rules for the store,
 * the four forms and the measures and colours to draw with. `loginPage` gives the `rules` to the
 * store and the whole design to `LoginScreen`, so a look can change without touching either. The
 * designs share nested objects with each other and with `loginForms`, so a change made to one at
 * run time would show in the others.
 */
import type { ComponentType } from 'react';
import { colors, radius } from '../../runtime/looks';
import type { ButtonProps } from '../common/views/Button';
import { BlueBackground } from './BlueBackground';
import type { LoginProps, LoginView } from './login.store';
import { LoginBackground } from './LoginBackground';
import { loginForms, type Field, type FormView } from './loginForms';
import { blueRules, defaultRules, plainRules, type LoginRules } from './loginRules';

type ButtonLook = Pick<ButtonProps, 'color' | 'height' | 'radius' | 'kind'>;

/** Measures are in design pixels. */
interface LoginLook {
  Background: ComponentType<{ width: number; height: number }>;
  backgroundHeight: number;
  accent: string;
  /** The room above a form and at its sides. */
  top: number;
  side: number;
  /** The room above the panel of who is logged in. */
  panelTop: number;
  field: { height: number; radius: number; background: string; border: string };
  submit: ButtonLook;
  back: ButtonLook;
  save: ButtonLook;
}

/**
 * The `Record` over `LoginView` makes the compiler demand a form for each view, so a new view has
 * to be filled in here before the program builds.
 */
export interface LoginDesign {
  template: number;
  rules: LoginRules;
  forms: Record<LoginView, FormView>;
  look: LoginLook;
  canSkip?: boolean;
  canRetrieve?: boolean;
  /**
   * Independent of `rules.codeLength`: the default design has 6 here and no length in its rules.
   */
  longestCode?: number;
  /** The field that carries the link which sends a code. */
  sendCodeOn: Field['name'];
  agreement: { place: 'form' | 'foot'; service: string; privacy: string };
  /** What the back key does to the profile dialog. Where only a save closes that, the key leaves the page. */
  dialog: { onBackKey: 'hidePop' | 'back'; hasSpacer: boolean };
}

/** What the parts of the login's screen draw from. */
export type DesignedProps = LoginProps & { design: LoginDesign };

export const plainDesign: LoginDesign = {
  template: 549127,
  rules: plainRules,
  forms: loginForms,
  look: {
    Background: LoginBackground,
    backgroundHeight: 500,
    accent: colors.accent,
    top: 78,
    side: 30,
    panelTop: 78,
    field: { height: 42, radius: radius.card, background: colors.white, border: '#efe6df' },
    submit: { height: 38 },
    back: { height: 38 },
    save: {},
  },
  canSkip: true,
  sendCodeOn: 'username',
  agreement: { place: 'form', service: '服务协议', privacy: '隐私政策' },
  dialog: { onBackKey: 'hidePop', hasSpacer: true },
};

/**
 * The spread is shallow, so `look` needs a spread of its own; without it, the two buttons would be
 * all that is left of the look. `canSkip` has to be set to false, as the spread brings true.
 */
export const defaultDesign: LoginDesign = {
  ...plainDesign,
  template: 883592,
  rules: defaultRules,
  look: { ...plainDesign.look, submit: { height: 36 }, back: { height: 36 } },
  canSkip: false,
  canRetrieve: true,
  longestCode: 6,
};

const LIGHT_BLUE = '#1da8ff';
const { login, code, signup, retrieve } = loginForms;

/**
 * Built without a spread of `plainDesign`, so what is not named here, such as `canSkip`, is
 * undefined. Its retrieve form takes the signup inputs, and with them their ids and placeholders.
 */
export const blueDesign: LoginDesign = {
  template: 883593,
  rules: blueRules,
  forms: {
    login: { ...login, subtitle: '请输入账号和密码进行登录' },
    code: { ...code, title: '欢迎登录', subtitle: '请输入手机号并获取验证码登录' },
    signup: { ...signup, title: '欢迎注册', subtitle: '注册新用户', submit: { ...signup.submit, text: '注册' } },
    retrieve: { ...retrieve, titleSize: 20, fields: signup.fields },
  },
  look: {
    Background: BlueBackground,
    backgroundHeight: 215,
    accent: colors.skyBlue,
    top: 60,
    side: 35,
    panelTop: 80,
    field: { height: 40, radius: radius.small, background: colors.field, border: colors.field },
    submit: { color: [LIGHT_BLUE, '#0372f9'], radius: radius.small },
    back: { kind: 'text', color: colors.textMuted, height: 35 },
    save: { color: LIGHT_BLUE },
  },
  canRetrieve: true,
  longestCode: 6,
  sendCodeOn: 'code',
  agreement: { place: 'foot', service: '《服务协议》', privacy: '《隐私政策》' },
  dialog: { onBackKey: 'back', hasSpacer: false },
};
