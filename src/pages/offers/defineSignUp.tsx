/*
 * Builds a sign-up page from a short description. The store made for the form's source holds both
 * the typed values and the advertisement whose address is shown under the fields. Typing goes back
 * to the store by the path of the field, and the button fires the action 提交. Whether the form
 * waits for the load is a choice of each form.
 */
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { InputField } from '../../widgets/InputField';
import { BottomBar, Button, Card, Line, Page } from '../common/views';
import type { OfferType } from './advertisement';
import { OfferPlace } from './OfferPlace';
import { signUpStore, type SignUpProps } from './signUp.store';

/** What sets one sign-up form apart. */
interface SignUp {
  slug: string;
  title: string;
  header: string;
  /**
   * Picks the advertisement that supplies the address, and is handed to signUpStore.
   */
  source: OfferType;
  addressCaption: string;
  button: string;
  /** Else the form can be used at once, and its address follows. */
  waitsForLoad: boolean;
  /** Of the plain band above the card, in design pixels. */
  bandHeight: number;
}

/**
 * Each name is used three times: as React key, as key into state.formData and as the end of the
 * path that typing writes to. as const keeps the names literal, so that the lookup in formData is
 * typed. A new field needs a key of the same name there.
 */
const fields = [
  { name: 'name', caption: '姓名', placeholder: '请输入您的姓名', type: 'text' },
  { name: 'mobile', caption: '联系电话', placeholder: '请输入手机号码', type: 'number' },
] as const;

/**
 * Draws the fields and the address in one card over the accent background. InputField's own label
 * is hidden, because a caption already stands above each box.
 */
function SignUpScreen({ form, state, on, t, pm }: SignUpProps & { form: SignUp }) {
  const styles = stylesFor(pm);
  // Governs the page and its submit bar alike, so the button does not appear before the fields.
  // With waitsForLoad false it is true from the first render, and the address line fills in once
  // the record arrives.
  const isShown = state.isReady || !form.waitsForLoad;
  return (
    <Page
      title={form.header}
      isReady={isShown}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      contentStyle={styles.panel}
      bottom={
        isShown && (
          <BottomBar>
            <Button caption={form.button} onClick={on('Button:onClick:提交:')} />
          </BottomBar>
        )
      }
    >
      <Card top={form.bandHeight} padding={12.5} style={styles.card}>
        {fields.map(({ name, caption, placeholder, type }) => (
          <View key={name}>
            <Line text={caption} style={styles.caption} />
            <InputField
              mode="input"
              type={type}
              value={state.formData[name]}
              placeholder={t(placeholder)}
              containerStyle={styles.box}
              labelStyle={styles.noLabel}
              onChange={on(`InputField:input::formData.${name}`)}
            />
          </View>
        ))}
        <View>
          <Line text={form.addressCaption} style={styles.caption} />
          <OfferPlace state={state} pinColor={colors.accent} addressStyle={styles.box} />
        </View>
      </Card>
    </Page>
  );
}

/**
 * box frames the inputs and the address row alike, which gives both the same height and border.
 */
const stylesFor = makeStyles((pm) => ({
  panel: { backgroundColor: colors.accent },
  card: { gap: pm(gap.lg) },
  caption: { ...font.small(pm, colors.textSecondary), marginBottom: pm(gap.xs) },
  box: {
    height: pm(40),
    justifyContent: 'center',
    paddingHorizontal: pm(gap.lg),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: pm(radius.small),
  },
  noLabel: { display: 'none' },
}));

/** A form on which a member leaves name and number for one of the company's services. */
export const defineSignUp = (form: SignUp) =>
  definePage({
    slug: form.slug,
    title: form.title,
    workflowStoreOptionsFactory: signUpStore(form.source),
    // Bound to the form here, once per definition, so that the component type stays the same
    // between renders.
    Layout: (props) => <SignUpScreen {...props} form={form} />,
  });
