/** What the designs of the login do differently. */
export interface LoginRules {
  /** Whether the profile dialog opens by itself for a user without a name of their own. */
  asksForProfile: boolean;
  /** Every load of the user, and so every show, returns to the password view. */
  resetsView?: boolean;
  /** What is typed beyond it is cut off. */
  codeLength?: number;
  /** How long "登录成功" shows before the user is loaded, in milliseconds. */
  pauseAfterLogin?: number;
  /** A login tells the backend who has invited the user. */
  rewardsInviter?: boolean;
  /** The tag under which each load logs the user's id. */
  logTag?: string;
  /** What a refusal without a message alerts. */
  fallbacks: { send: string; reset?: string; save?: string };
}

export const plainRules: LoginRules = { asksForProfile: true, fallbacks: { send: '验证码发送错误' } };

export const defaultRules: LoginRules = {
  asksForProfile: false,
  pauseAfterLogin: 1500,
  rewardsInviter: true,
  logTag: '[loadSiteUser#action304] siteuser_or_blank',
  fallbacks: { send: '操作错误(action298)', reset: '操作错误(action302)', save: '操作错误(action300)' },
};

export const blueRules: LoginRules = {
  asksForProfile: true,
  resetsView: true,
  codeLength: 6,
  fallbacks: { send: '验证码发送错误', reset: '操作错误(action254)' },
};
