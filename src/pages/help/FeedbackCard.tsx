/*
 * Draws the card that the feedback list and the feedback detail page share. The card settles the
 * frame and the look, while the caller fills the middle through `children` and may add a foot. The
 * state caption goes through `t`, but the number and the reply are shown as stored.
 */
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { Card } from '../common/views';
import type { Feedback } from './records';

interface FeedbackCardProps {
  feedback: Feedback;
  /**
   * The detail page leaves this out, as its card leads nowhere further.
   */
  onClick?: () => void;
  /** Stands under the reply. */
  foot?: ReactNode;
  children: ReactNode;
}

/** A feedback's number and state above what a page shows of it, and the company's reply below. */
export function FeedbackCard({ feedback: { id, data }, onClick, foot, children }: FeedbackCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // A missing or empty reply gives null, so no empty box is drawn and no bare string lands in a
  // View, which React Native doesn't allow outside a Text. The foot comes last, with or without a
  // reply.
  return (
    <Card onClick={onClick}>
      <View style={styles.head}>
        <View style={styles.badge}>
          <MessageSquareText size={pm(12)} color={colors.red} />
        </View>
        <ZorbelcText style={styles.number}>{id}</ZorbelcText>
        <ZorbelcText style={styles.state}>{t(data._state_display ?? '')}</ZorbelcText>
      </View>
      {children}
      {data.reply ? (
        <View style={styles.reply}>
          <ZorbelcText style={styles.replyText}>{t('回复：') + data.reply}</ZorbelcText>
        </View>
      ) : null}
      {foot}
    </Card>
  );
}

/**
 * The number takes up the free width, which pushes the state to the right edge.
 */
const stylesFor = makeStyles((pm) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: pm(6), marginBottom: pm(gap.sm) },
  badge: { padding: pm(4), borderRadius: pm(10), backgroundColor: colors.redTint },
  number: { ...font.small(pm, colors.textMuted), flex: 1 },
  state: font.small(pm, colors.red),
  reply: { marginTop: pm(gap.sm), padding: pm(gap.sm), borderRadius: pm(radius.small), backgroundColor: colors.field },
  replyText: font.caption(pm, colors.textSecondary),
}));
