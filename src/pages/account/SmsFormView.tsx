/*
 * Draws the rows for a phone number and a code, optional password rows and a confirm button. It
 * keeps no state: values come in through `form` and `passwords` and changes leave through the
 * callbacks, so the owner has to feed each change back. Row gives the inputs one common look and
 * puts its children, here the send control, at the end of the line.
 */
import Lock from 'lucide-react-native/icons/lock';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Smartphone from 'lucide-react-native/icons/smartphone';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, font, gap, makeStyles, type Icon } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcInput, ZorbelcText, ZorbelcView, type ZorbelcInputProps } from '../../runtime/views';
import { calcCodeDisplay } from '../common/behaviours/smsCode';
import { Button } from '../common/views';
import type { SmsFormState } from './smsForm';

/**
 * Row spreads these onto ZorbelcInput. The placeholder is required, because Row translates it and
 * the password rows use it as their key.
 */
type Input = Pick<ZorbelcInputProps, 'type' | 'value' | 'onChange' | 'password' | 'autoComplete'> & {
  placeholder: string;
};

/** Without `onChange` its text can't be edited. */
function Row({ icon: Picture, placeholder, children, ...input }: Input & { icon: Icon; children?: ReactNode }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <Picture size={pm(16)} color={colors.textMuted} strokeWidth={1.8} />
      </View>
      <ZorbelcInput {...input} placeholder={t(placeholder)} disabled={!input.onChange} style={styles.input} />
      {children}
    </View>
  );
}

interface Props {
  form: SmsFormState;
  /**
   * Left out where the number is fixed: the row then shows `form.mobile` but is disabled.
   */
  onMobile?: Input['onChange'];
  onCode: Input['onChange'];
  /**
   * Called on each press of the control beside the code; whether a code may be sent at that moment
   * is for the owner to decide.
   */
  onSendCode: () => void;
  /**
   * Placeholders must differ, as they are the React keys. Each entry is spread last, so it can
   * replace the defaults, for example `autoComplete: 'new-password'`.
   */
  passwords?: Input[];
  caption: string;
  onConfirm: () => void;
}

/** A number, the code that was sent to it, and the button that the code unlocks. */
export function SmsFormView({ form, onMobile, onCode, onSendCode, passwords = [], caption, onConfirm }: Props) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.form}>
      <Row
        icon={Smartphone}
        type="number"
        placeholder="手机号"
        autoComplete="tel-national"
        value={form.mobile}
        onChange={onMobile}
      />
      <Row
        icon={ShieldCheck}
        type="number"
        placeholder="验证码"
        autoComplete="one-time-code"
        value={form.code}
        onChange={onCode}
      >
        <ZorbelcView viewStyle={styles.send} onClick={onSendCode}>
          <ZorbelcText style={styles.sendText}>{calcCodeDisplay(form, t)}</ZorbelcText>
        </ZorbelcView>
      </Row>
      {passwords.map((input) => (
        <Row key={input.placeholder} icon={Lock} password autoComplete="new-password" {...input} />
      ))}
      <Button caption={caption} height={36} fontSize={12} style={styles.confirm} onClick={onConfirm} />
    </View>
  );
}

/**
 * `minWidth: 0` lets the input shrink beside the send control; on the web an input otherwise keeps
 * its own minimum width and could push the control out of the row.
 */
const stylesFor = makeStyles((pm) => ({
  form: { alignSelf: 'center', width: pm(270), marginTop: pm(gap.xxl) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(45),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.pageGrey,
  },
  icon: { width: pm(30), alignItems: 'center' },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: pm(12) },
  send: { height: '100%', justifyContent: 'center', paddingHorizontal: pm(gap.md) },
  sendText: font.small(pm, colors.red),
  confirm: { marginTop: pm(gap.xxl) },
}));
