/*
 * Stands in for content that is loading, has failed or is empty. `Unanswered` picks between the
 * other views: a failure shows `EmptyNotice` with a hint to pull down, and anything else shows the
 * `Waiting` spinner. `ListEnd` serves a list that already has rows. None of them keeps state; the
 * caller's flags decide what is seen.
 */
import { ActivityIndicator, View } from 'react-native';
import { makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcSvgXml, ZorbelcText } from '../../../runtime/views';

/**
 * Its view box of 300 by 200 has the same 3:2 shape as the 210 by 140 of the `picture` style, so
 * the drawing fills its place exactly. Change the two together.
 */
const emptyRoad = `<svg viewBox="0 0 300 200" xmlns="http://www.w3.org/2000/svg">
<ellipse cx="150" cy="172" rx="118" ry="14" fill="#eef0f4"/>
<path d="M40 120c16-38 52-64 96-70 56-8 112 18 128 66 6 18 2 34-8 44H48c-12-8-15-24-8-40Z" fill="#f6f7fa"/>
<path d="M74 142v-17c0-5 3-9 8-10l24-5 20-22c4-4 9-6 14-6h38c6 0 11 3 15 7l18 21 20 5c6 1 10 6 10 12v15c0 4-3 7-7 7H81c-4 0-7-3-7-7Z" fill="#dfe3ea"/>
<path d="M118 110l16-17c2-2 5-3 8-3h12v20Zm44 0V90h16c4 0 7 1 9 4l13 16Z" fill="#fff"/>
<circle cx="107" cy="150" r="14" fill="#b9c0cc"/><circle cx="107" cy="150" r="6" fill="#fff"/>
<circle cx="208" cy="150" r="14" fill="#b9c0cc"/><circle cx="208" cy="150" r="6" fill="#fff"/>
<path d="M228 128h11M74 130h9" stroke="#ffb27d" stroke-width="5" stroke-linecap="round"/>
<circle cx="226" cy="72" r="20" fill="none" stroke="#ff9a57" stroke-width="6"/><path d="m241 87 14 14" stroke="#ff9a57" stroke-width="7" stroke-linecap="round"/>
</svg>`;

/** Fills a page, or a list, until its first answer has come. */
export function Waiting() {
  const { pm, t } = usePage();
  return (
    <View style={stylesFor(pm).waiting} accessibilityLabel={t('加载中...')}>
      <ActivityIndicator size="large" color="#ff6600" />
    </View>
  );
}

/** Stands in for what has not been answered yet, or could not be. */
export const Unanswered = ({ hasFailed }: { hasFailed: boolean }) =>
  hasFailed ? <EmptyNotice text="加载失败，请下拉重试" /> : <Waiting />;

/** The end of a list that grows: turns while more rows are on their way. */
export function ListEnd({ isGrowing }: { isGrowing: boolean }) {
  const { pm } = usePage();
  // The box is drawn even without the spinner, so the list keeps its length when loading starts or
  // stops.
  return <View style={stylesFor(pm).end}>{isGrowing && <ActivityIndicator color="#ff6600" />}</View>;
}

/** Tells that there is nothing to show, or why. */
export function EmptyNotice({ text }: { text: string }) {
  // `text` is translated here, so callers pass it untranslated.
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.empty}>
      <ZorbelcSvgXml xml={emptyRoad} style={styles.picture} />
      <ZorbelcText style={styles.text}>{t(text)}</ZorbelcText>
    </View>
  );
}

/**
 * `waiting` takes the height its parent offers. The minimum of 200 keeps room for the spinner
 * where the parent has no height to share, as inside scrolled content.
 */
const stylesFor = makeStyles((pm) => ({
  waiting: { flex: 1, minHeight: pm(200), alignItems: 'center', justifyContent: 'center' },
  end: { height: pm(60), alignItems: 'center', justifyContent: 'center' },
  empty: { alignItems: 'center', paddingTop: pm(50), paddingBottom: pm(40) },
  picture: { width: pm(210), height: pm(140) },
  text: { marginTop: pm(6), fontSize: pm(13), lineHeight: pm(20), color: '#999' },
}));
