/*
 * Draws filters as a row of tags of which one is lit. The inner component knows only string keys;
 * the two exported ones translate between those keys and the caller's values, with undefined
 * standing for no restriction. The lit tag is derived from `value` on each render, so a tap shows
 * only after the parent has stored the change.
 */
import { View } from 'react-native';
import { colors, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { FieldRow, type FieldRowProps } from '../../../widgets/FieldRow';
import type { Choice } from '../../../widgets/ChoiceSelect';

interface TagsProps extends FieldRowProps {
  choices: readonly Choice[];
  activeKey: string;
  /** Told of the lit tag too. */
  onPick: (key: string) => void;
}

/**
 * What isn't needed for the tags goes on to FieldRow. The label is used twice: by the row and as
 * the name of the radio group for screen readers.
 */
function Tags({ choices, activeKey, onPick, ...row }: TagsProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <FieldRow {...row}>
      <View accessibilityRole="radiogroup" accessibilityLabel={row.label} style={styles.tags}>
        {choices.map(({ key, name }) => (
          <ZorbelcView
            key={key}
            accessibilityRole="radio"
            aria-checked={key === activeKey}
            hitSlop={pm(gap.xs)}
            viewStyle={[styles.tag, key === activeKey && styles.activeTag]}
            onClick={() => onPick(key)}
          >
            <ZorbelcText numberOfLines={1} style={[styles.text, key === activeKey && styles.activeText]}>
              {t(name)}
            </ZorbelcText>
          </ZorbelcView>
        ))}
      </View>
    </FieldRow>
  );
}

/**
 * The value is unknown because each filter decides for itself what counts as unset.
 */
interface FilterProps<Value> extends FieldRowProps {
  value: unknown;
  /** "全部" is told as no value. */
  onChange: (value: Value | undefined) => void;
}

/**
 * Keys are strings because tags are compared by key: true lights 'true', and a tap on 'false'
 * reports the boolean false. Whatever is not a boolean, even the string 'true', lights 'all'.
 */
const triStates = [
  { key: 'all', name: '全部' },
  { key: 'true', name: '是' },
  { key: 'false', name: '否' },
];

/** Yes, no, or either. The designer's `Zorbelc184274` and `Zorbelc184355`. */
export const TriStateTags = ({ value, onChange, ...row }: FilterProps<boolean>) => (
  <Tags
    {...row}
    choices={triStates}
    activeKey={typeof value === 'boolean' ? String(value) : 'all'}
    onPick={(key) => onChange(key === 'all' ? undefined : key === 'true')}
  />
);

/**
 * Lit for an empty value such as undefined, null or ''. A choice with this same key would be
 * reported as undefined. A value that matches no choice lights no tag at all.
 */
const all = { key: '_all', name: '全部' };

/** One key of a choice field, or any. The designer's `Zorbelc184356`. */
export const ChoiceTags = ({ value, choices, onChange, ...row }: FilterProps<string> & { choices: Choice[] }) => (
  <Tags
    {...row}
    choices={[all, ...choices]}
    activeKey={String(value || all.key)}
    onPick={(key) => onChange(key === all.key ? undefined : key)}
  />
);

/**
 * Tags wrap to further lines, and a long name is cut at the maximum width of the text.
 */
const stylesFor = makeStyles((pm) => ({
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: pm(gap.md), rowGap: pm(gap.xs), paddingVertical: pm(4) },
  tag: {
    height: pm(24),
    justifyContent: 'center',
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(40),
    backgroundColor: colors.pageGrey,
  },
  activeTag: { backgroundColor: colors.blue },
  text: { maxWidth: pm(100), fontSize: pm(11), lineHeight: pm(20), color: colors.black },
  activeText: { color: colors.white },
}));
