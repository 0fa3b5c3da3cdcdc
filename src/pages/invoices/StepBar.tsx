import Check from 'lucide-react-native/icons/check';
import { ScrollView, View } from 'react-native';
import { colors, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';

interface StepBarProps {
  steps: readonly { text: string; desc: string }[];
  /** The index of the last step that is reached. */
  active: number;
  /** Of the reached steps, and of the later ones. */
  acolor: string;
  ncolor: string;
  /** These four are in design pixels; the last two measure one step. */
  fontSize: number;
  descFontSize: number;
  width: number;
  height: number;
}

/** Named steps in a row, each over a dot that a line joins to the next. */
export function StepBar({ steps, active, acolor, ncolor, fontSize, descFontSize, width, height }: StepBarProps) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar}>
      {steps.map(({ text, desc }, index) => {
        const color = index <= active ? acolor : ncolor;
        return (
          <View key={text} style={[styles.step, { width: pm(width), minHeight: pm(height) }]}>
            <ZorbelcText style={{ color, fontSize: pm(fontSize) }}>{text}</ZorbelcText>
            <ZorbelcText style={[styles.desc, { color, fontSize: pm(descFontSize) }]}>{desc}</ZorbelcText>
            <View style={[styles.dot, { backgroundColor: color }]}>
              <Check size={pm(8)} color={colors.white} strokeWidth={3.5} />
              {index < steps.length - 1 && <View style={[styles.line, { width: pm(width) }]} />}
            </View>
          </View>
        );
      })}
    </ScrollView>
  );
}

const stylesFor = makeStyles((pm) => ({
  bar: { height: pm(55), flexGrow: 0 },
  step: { alignSelf: 'flex-start', alignItems: 'center', marginHorizontal: pm(10) },
  desc: { height: pm(16), overflow: 'hidden' },
  dot: { width: pm(12), height: pm(12), borderRadius: pm(6), alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', left: pm(16), bottom: pm(5), height: pm(1), backgroundColor: colors.border },
}));
