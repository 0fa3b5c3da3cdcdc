/*
 * Draws one centred, wrapping row: the tick, the sentence beside it and two links to the terms.
 * Tick and sentence both send `toggleAgree`, so a tap on either flips `state.agree`, and the links
 * send `viewTerm`. No state is kept here; the row shows what the store holds and changes with it.
 */
import { View } from 'react-native';
import { colors, font, makeStyles } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Tick } from '../common/views';
import type { DesignedProps } from './loginDesigns';

/** The tick without which no form is sent, and the links to what it agrees to. */
export function Agreement({ state, design, on, t, pm }: DesignedProps) {
  const styles = stylesFor(pm);
  const { accent } = design.look;
  // Each form brings its own ids for these controls, so with `state.view` at 'code' the taps are
  // reported under the ids of the code form.
  const ids = design.forms[state.view].agreement;
  // `eventData` is how the store's `viewTerm` learns which text to open; it passes the value on as
  // `type`.
  const terms = (type: 'service' | 'privacy') => (
    <ZorbelcView viewStyle={styles.term} onClick={on(`${ids[type]}:onClick:viewTerm:`, { eventData: type })}>
      <ZorbelcText style={[styles.text, { color: accent }]}>{t(design.agreement[type])}</ZorbelcText>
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
        <Tick isChecked={state.agree} size={16} />
      </ZorbelcView>
      <ZorbelcView viewStyle={styles.term} onClick={on(`${ids.text}:onClick:toggleAgree:`)}>
        <ZorbelcText style={styles.text}>{t('我已阅读并同意')}</ZorbelcText>
      </ZorbelcView>
      {terms('service')}
      <ZorbelcText style={styles.text}>{t('和')}</ZorbelcText>
      {terms('privacy')}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  agreement: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: pm(3),
    marginTop: pm(14),
  },
  tickArea: { height: pm(34), paddingHorizontal: pm(2), justifyContent: 'center' },
  term: { height: pm(34), justifyContent: 'center' },
  text: font.caption(pm, colors.textMuted),
}));
