import { definePage } from '../../runtime/definePage';
import { loginStore } from './login.store';
import { createStyles, LoginScreen } from './LoginScreen';

/** The login under a slug of its own; pages under different slugs share no state. */
export const loginPage = (slug: string) =>
  definePage({
    slug,
    title: '登录',
    template: 549127,
    workflowStoreOptionsFactory: loginStore,
    createStyles,
    Layout: LoginScreen,
  });
