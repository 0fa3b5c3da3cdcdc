import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcSvgXml, ZorbelcText } from '../../../runtime/views';
import { noticePictures } from './noticePictures';

export interface EmptyNoticeProps {
  text?: string;
  /** With "none" it is a line of text, for an empty part of a page. */
  picture?: keyof typeof noticePictures | 'none';
  /** The room above it, in design pixels. */
  top?: number;
  /** What the user can do about it: a `Button`. */
  children?: ReactNode;
}

const ROOM = 36;

/** Tells that there is nothing to show, or why. */
export function EmptyNotice({ text = '暂无数据', picture = 'box', top, children }: EmptyNoticeProps) {
  const { pm, t } = usePage();
  const accent = useAccent();
  const styles = stylesFor(pm);
  return (
    <View style={[styles.notice, { paddingTop: pm(top ?? (picture === 'none' ? ROOM : 50)) }]}>
      {picture !== 'none' && <ZorbelcSvgXml xml={noticePictures[picture](accent)} style={styles.picture} />}
      <ZorbelcText style={styles.text}>{t(text)}</ZorbelcText>
      {children ? <View style={styles.action}>{children}</View> : null}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  notice: { alignItems: 'center', paddingHorizontal: pm(gap.xxl), paddingBottom: pm(ROOM) },
  picture: { width: pm(210), height: pm(140), marginBottom: pm(6) },
  text: { ...font.body(pm, colors.textMuted), textAlign: 'center' },
  action: { marginTop: pm(gap.xl) },
}));
