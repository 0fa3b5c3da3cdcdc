/*
 * Builds a form out of a design's data: heading, one row per field, links, buttons and, where the
 * design puts it there, the agreement. Values come from the store's state by field name, and the
 * controls report back through `on` with a string of the shape `id:event:action:`. The submit
 * button and the links run whatever action the design names for them.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcInput, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { calcCodeDisplay } from '../common/behaviours/smsCode';
import { Button, ButtonRow } from '../common/views';
import { Agreement } from './Agreement';
import type { DesignedProps } from './loginDesigns';
import type { Control, Field } from './loginForms';

/**
 * Replaces the design's submit colour on the skip button, because `color` comes after the spread
 * there.
 */
const SKIP = '#a9abb3';

/**
 * Pairs each field name with the store action that writes it: a field named 'password1' shows
 * `state.password1` and sends `changePassword1`. A new field name needs an entry here, or its row
 * has no action to send.
 */
const changeActions = {
  username: 'changeUsername',
  password: 'changePassword',
  password1: 'changePassword1',
  password2: 'changePassword2',
  code: 'changeCode',
} as const;

function FieldRow({ field, page, onConfirm }: { field: Field; page: DesignedProps; onConfirm?: () => void }) {
  const { state, design, on, t, pm } = page;
  const styles = stylesFor(pm);
  const { id, name, placeholder, type = 'text', password, autoComplete } = field;
  // An id that a form may lack. Where it is given, the button stands in the row whose field name
  // equals `design.sendCodeOn`, and its caption is worked out from the countdown in the state.
  const { sendCode } = design.forms[state.view];
  const { height, radius, background, border } = design.look.field;
  return (
    <View
      style={[
        styles.field,
        { height: pm(height), borderRadius: pm(radius), backgroundColor: background, borderColor: border },
      ]}
    >
      <ZorbelcInput
        value={state[name]}
        type={type}
        password={password}
        autoComplete={autoComplete}
        maxLength={name === 'code' ? design.longestCode : undefined}
        placeholder={t(placeholder)}
        style={styles.input}
        onChange={on(`${id}:onChange:${changeActions[name]}:`)}
        onConfirm={onConfirm}
      />
      {sendCode && name === design.sendCodeOn && (
        <ZorbelcView viewStyle={styles.sendCode} onClick={on(`${sendCode}:onClick:sendCode:`)}>
          <ZorbelcText style={font.small(pm, state.sending ? colors.textMuted : design.look.accent)}>
            {calcCodeDisplay(state, t)}
          </ZorbelcText>
        </ZorbelcView>
      )}
    </View>
  );
}

function Links({ state, design, on, t, pm }: DesignedProps) {
  const styles = stylesFor(pm);
  const { links, retrieve } = design.forms[state.view];
  // The first link stands at the left edge. The second is optional and shares the right-hand group
  // with `retrieve`, which needs both the form's entry and the design's `canRetrieve`.
  const [left, right] = links;
  const link = ({ id, action, text }: Control) => (
    <ZorbelcView viewStyle={styles.linkArea} onClick={on(`${id}:onClick:${action}:`)}>
      <ZorbelcText numberOfLines={1} style={styles.linkText}>
        {t(text)}
      </ZorbelcText>
    </ZorbelcView>
  );
  return (
    <View style={styles.links}>
      {link(left)}
      <View style={styles.group}>
        {right && link(right)}
        {design.canRetrieve && retrieve && (
          <>
            <ZorbelcText style={styles.divider}>|</ZorbelcText>
            {link(retrieve)}
          </>
        )}
      </View>
    </View>
  );
}

/** The form that `state.view` names. All draw on the same fields, so a number typed in one is there in the next. */
export function LoginForm(page: DesignedProps) {
  const { state, design, on, t, pm } = page;
  const styles = stylesFor(pm);
  const { title, titleSize = 22, subtitle, fields, skip, submit } = design.forms[state.view];
  // One handler for the button and for the keyboard's confirm key, which only the last field gets:
  // of three fields, index 2 receives it and 0 and 1 receive undefined.
  const onSubmit = on(`${submit.id}:onClick:${submit.action}:`);
  return (
    <View>
      <View style={styles.heading}>
        <ZorbelcText accessibilityRole="header" style={[styles.title, { fontSize: pm(titleSize) }]}>
          {t(title)}
        </ZorbelcText>
        {subtitle && <ZorbelcText style={styles.subtitle}>{t(subtitle)}</ZorbelcText>}
      </View>
      {fields.map((field, index) => (
        <FieldRow
          key={field.id}
          field={field}
          page={page}
          onConfirm={index === fields.length - 1 ? onSubmit : undefined}
        />
      ))}
      <Links {...page} />
      <ButtonRow style={styles.buttons}>
        {design.canSkip && skip && (
          <Button caption="暂不登录" {...design.look.submit} color={SKIP} onClick={on(`${skip}:onClick:topage:`)} />
        )}
        <Button caption={submit.text} {...design.look.submit} onClick={onSubmit} />
      </ButtonRow>
      {design.agreement.place === 'form' && <Agreement {...page} />}
    </View>
  );
}

/**
 * In a field's row the input takes what is left beside the send-code button, and `minWidth: 0`
 * allows it to shrink for that. `overflow: 'hidden'` cuts the contents to the rounded corners.
 */
const stylesFor = makeStyles((pm) => ({
  heading: { gap: pm(2), marginBottom: pm(gap.xxl) },
  title: { lineHeight: pm(32), fontWeight: 'bold', color: colors.text },
  subtitle: font.small(pm, colors.textMuted),
  field: { flexDirection: 'row', alignItems: 'center', marginBottom: pm(gap.lg), borderWidth: 1, overflow: 'hidden' },
  input: { flex: 1, minWidth: 0, height: '100%', paddingHorizontal: pm(14), fontSize: pm(13) },
  sendCode: { height: '100%', justifyContent: 'center', paddingHorizontal: pm(14) },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: pm(gap.sm),
    justifyContent: 'space-between',
    marginTop: pm(-4),
  },
  group: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  linkArea: { height: pm(34), justifyContent: 'center' },
  linkText: font.small(pm, colors.textSecondary),
  divider: font.tiny(pm, colors.disabled),
  buttons: { gap: pm(gap.xxl), marginTop: pm(14) },
}));
