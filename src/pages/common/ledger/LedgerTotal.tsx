import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Avatar } from '../account/Avatar';
import type { Member } from '../records';
import { Line } from '../views';

interface Props {
  /** Whose avatar stands before the caption; null keeps its place while they load. */
  owner?: Member | null;
  caption: string;
  total?: string | number | null;
  /** Stands at the right: a small `Button`. */
  children?: ReactNode;
}

/** The strip above a ledger, with what its rows add up to. It keeps its height until that is known. */
export function LedgerTotal({ owner, caption, total, children }: Props) {
  const styles = stylesFor(usePage().pm);
  return (
    <View style={styles.strip}>
      <View style={styles.texts}>
        <View style={styles.owner}>
          {owner !== undefined && (
            <Avatar picture={owner?.data.siteuser_id__toone?._display_avatar} size={20} fop="e,100,100" />
          )}
          <Line text={caption} style={styles.caption} />
        </View>
        <Line text={String(total ?? '')} style={styles.total} />
      </View>
      {children}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  strip: { flexDirection: 'row', alignItems: 'center', padding: pm(gap.xl), backgroundColor: colors.redTint },
  texts: { flex: 1, gap: pm(gap.sm) },
  owner: { height: pm(20), flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  caption: font.small(pm, colors.textStrong),
  total: { height: pm(28), fontSize: pm(20), lineHeight: pm(28), fontWeight: 'bold', color: colors.text },
}));
