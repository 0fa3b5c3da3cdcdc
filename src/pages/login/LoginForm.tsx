import Check from 'lucide-react-native/icons/check';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcInput, ZorbelcText, ZorbelcView, type ZorbelcInputProps } from '../../runtime/views';
import { calcCodeDisplay } from '../common/behaviours/smsCode';
import { Button, ButtonRow } from '../common/views';
import type { LoginProps, LoginView } from './login.store';

const SKIP = '#a9abb3';

const changeActions = {
  username: 'changeUsername',
  password: 'changePassword',
  password1: 'changePassword1',
  password2: 'changePassword2',
  code: 'changeCode',
} as const;

interface Field extends Pick<ZorbelcInputProps, 'type' | 'password' | 'placeholder' | 'autoComplete'> {
  id: string;
  name: keyof typeof changeActions;
  /** The link that sends a code to the number in this field. */
  sendCode?: string;
}

interface Control {
  id: string;
  action: 'login' | 'codeLogin' | 'signup' | 'switchToLogin' | 'switchToCode' | 'switchToSignup';
  text: string;
}

interface FormView {
  title: string;
  fields: Field[];
  links: Control[];
  skip?: string;
  submit: Control;
  agreement: { tick: string; text: string; service: string; privacy: string };
}

const mobileField = (id: string, sendCode: string): Field => ({
  id,
  name: 'username',
  placeholder: '请输入手机号',
  type: 'number',
  autoComplete: 'tel-national',
  sendCode,
});
const codeField = (id: string): Field => ({
  id,
  name: 'code',
  placeholder: '请输入验证码',
  autoComplete: 'one-time-code',
});
const passwordField = (id: string, name: Field['name'], placeholder: string): Field => ({
  id,
  name,
  placeholder,
  password: true,
  autoComplete: name === 'password' ? 'current-password' : 'new-password',
});
const toCode = (id: string): Control => ({ id, action: 'switchToCode', text: '验证码登录' });
const toSignup = (id: string): Control => ({ id, action: 'switchToSignup', text: '注册新用户' });
const toLogin = (id: string): Control => ({ id, action: 'switchToLogin', text: '用户名登录' });

const forms: Record<LoginView, FormView> = {
  login: {
    title: '欢迎登录',
    fields: [
      { id: 'NativeInput2', name: 'username', placeholder: '请输入用户名', autoComplete: 'username' },
      passwordField('NativeInput3', 'password', '请输入密码'),
    ],
    links: [toCode('View12'), toSignup('View13')],
    skip: 'NativeButton1',
    submit: { id: 'NativeButton12', action: 'login', text: '立即登录' },
    agreement: { tick: 'View85', text: 'View84', service: 'View83', privacy: 'View82' },
  },
  code: {
    title: '验证码登录',
    fields: [mobileField('NativeInput6', 'View53'), codeField('NativeInput5')],
    links: [toLogin('View48'), toSignup('View47')],
    skip: 'NativeButton14',
    submit: { id: 'NativeButton8', action: 'codeLogin', text: '验证码登录' },
    agreement: { tick: 'View92', text: 'View73', service: 'View72', privacy: 'View71' },
  },
  signup: {
    title: '注册新用户',
    fields: [
      mobileField('NativeInput8', 'View66'),
      codeField('NativeInput7'),
      passwordField('NativeInput9', 'password1', '请输入密码'),
      passwordField('NativeInput10', 'password2', '请再次输入密码'),
    ],
    links: [toCode('View61'), toLogin('View62')],
    submit: { id: 'NativeButton9', action: 'signup', text: '注册新用户' },
    agreement: { tick: 'View93', text: 'View90', service: 'View89', privacy: 'View88' },
  },
};

function FieldRow({ field, page, onConfirm }: { field: Field; page: LoginProps; onConfirm?: () => void }) {
  const { state, on, t, pm } = page;
  const styles = stylesFor(pm);
  const { id, name, placeholder, type = 'text', password, autoComplete, sendCode } = field;
  return (
    <View style={styles.field}>
      <ZorbelcInput
        value={state[name]}
        type={type}
        password={password}
        autoComplete={autoComplete}
        placeholder={t(placeholder ?? '')}
        style={styles.input}
        onChange={on(`${id}:onChange:${changeActions[name]}:`)}
        onConfirm={onConfirm}
      />
      {sendCode && (
        <ZorbelcView viewStyle={styles.sendCode} onClick={on(`${sendCode}:onClick:sendCode:`)}>
          <ZorbelcText style={[styles.sendCodeText, state.sending && styles.waiting]}>
            {t(calcCodeDisplay(state))}
          </ZorbelcText>
        </ZorbelcView>
      )}
    </View>
  );
}

function Agreement({ ids, page }: { ids: FormView['agreement']; page: LoginProps }) {
  const { state, on, t, pm } = page;
  const styles = stylesFor(pm);
  const terms = (id: string, type: string, title: string) => (
    <ZorbelcView viewStyle={styles.term} onClick={on(`${id}:onClick:viewTerm:`, { eventData: type })}>
      <ZorbelcText style={[styles.agreementText, styles.link]}>{t(title)}</ZorbelcText>
    </ZorbelcView>
  );
  return (
    <View style={styles.agreement}>
      <ZorbelcView
        viewStyle={styles.tickArea}
        accessibilityRole="checkbox"
        aria-checked={state.agree}
        accessibilityLabel={t('我已阅读并同意')}
        onClick={on(`${ids.tick}:onClick:toggleAgree:`)}
      >
        <View style={[styles.tick, state.agree && styles.ticked]}>
          {state.agree && <Check size={pm(9)} color={colors.white} strokeWidth={4} />}
        </View>
      </ZorbelcView>
      <ZorbelcView viewStyle={styles.term} onClick={on(`${ids.text}:onClick:toggleAgree:`)}>
        <ZorbelcText style={styles.agreementText}>{t('我已阅读并同意')}</ZorbelcText>
      </ZorbelcView>
      {terms(ids.service, 'service', '服务协议')}
      <ZorbelcText style={styles.agreementText}>{t('和')}</ZorbelcText>
      {terms(ids.privacy, 'privacy', '隐私政策')}
    </View>
  );
}

/** The form that `state.view` names. All three draw on the same fields, so a number typed in one is there in the next. */
export function LoginForm({ page }: { page: LoginProps }) {
  const { state, on, t, pm } = page;
  const styles = stylesFor(pm);
  const { title, fields, links, skip, submit, agreement } = forms[state.view];
  const onSubmit = on(`${submit.id}:onClick:${submit.action}:`);
  return (
    <View>
      <ZorbelcText accessibilityRole="header" style={styles.title}>
        {t(title)}
      </ZorbelcText>
      {fields.map((field, index) => (
        <FieldRow
          key={field.id}
          field={field}
          page={page}
          onConfirm={index === fields.length - 1 ? onSubmit : undefined}
        />
      ))}
      <View style={styles.links}>
        {links.map(({ id, action, text }) => (
          <ZorbelcView key={id} viewStyle={styles.linkArea} onClick={on(`${id}:onClick:${action}:`)}>
            <ZorbelcText style={styles.linkText}>{t(text)}</ZorbelcText>
          </ZorbelcView>
        ))}
      </View>
      <ButtonRow style={styles.buttons}>
        {skip && <Button caption="暂不登录" color={SKIP} height={38} onClick={on(`${skip}:onClick:topage:`)} />}
        <Button caption={submit.text} height={38} onClick={onSubmit} />
      </ButtonRow>
      <Agreement ids={agreement} page={page} />
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  title: { fontSize: pm(22), lineHeight: pm(32), fontWeight: 'bold', color: colors.text, marginBottom: pm(gap.xxl) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(42),
    marginBottom: pm(gap.lg),
    borderRadius: pm(radius.card),
    borderWidth: 1,
    borderColor: '#efe6df',
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  input: { flex: 1, minWidth: 0, height: '100%', paddingHorizontal: pm(14), fontSize: pm(13) },
  sendCode: { height: '100%', justifyContent: 'center', paddingHorizontal: pm(14) },
  sendCodeText: font.small(pm, colors.accent),
  waiting: { color: colors.textMuted },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginTop: pm(-4) },
  linkArea: { height: pm(34), justifyContent: 'center' },
  linkText: font.small(pm, colors.textSecondary),
  buttons: { gap: pm(gap.xxl), marginTop: pm(14) },
  agreement: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: pm(14) },
  tickArea: { height: pm(34), paddingHorizontal: pm(6), justifyContent: 'center' },
  tick: {
    width: pm(13),
    height: pm(13),
    borderRadius: pm(7),
    borderWidth: 1,
    borderColor: '#b4b6bd',
    alignItems: 'center',
    justifyContent: 'center',
  },
  ticked: { borderColor: colors.accent, backgroundColor: colors.accent },
  term: { height: pm(34), justifyContent: 'center' },
  agreementText: font.caption(pm, colors.textMuted),
  link: { color: colors.accent },
}));
