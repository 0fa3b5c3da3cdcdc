import { definePage } from '../../runtime/definePage';
import { loginStore } from './login.store';
import type { LoginDesign } from './loginDesigns';
import { createStyles, LoginScreen } from './LoginScreen';

/** A design of the login under a slug of its own; pages under different slugs share no state. */
export const loginPage = (slug: string, design: LoginDesign) =>
  definePage({
    slug,
    title: '登录',
    template: design.template,
    workflowStoreOptionsFactory: loginStore(design.rules),
    createStyles,
    Layout: (props) => <LoginScreen {...props} design={design} />,
  });
