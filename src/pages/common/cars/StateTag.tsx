import { font, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

interface TagLook {
  color: string;
  background: string;
}

/** A record's state in a word, on a tinted ground. Without a text there is none. */
export function StateTag({ text, color, background }: TagLook & { text?: string | null }) {
  const { pm, t } = usePage();
  if (!text) return null;
  return (
    <ZorbelcText numberOfLines={1} style={[stylesFor(pm).tag, { color, backgroundColor: background }]}>
      {t(text)}
    </ZorbelcText>
  );
}

const stylesFor = makeStyles((pm) => ({
  tag: {
    ...font.tiny(pm),
    paddingHorizontal: pm(6),
    paddingVertical: pm(1.5),
    borderRadius: pm(4),
    overflow: 'hidden',
  },
}));
