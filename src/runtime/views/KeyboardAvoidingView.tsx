import type { ReactNode } from 'react';
import { KeyboardAvoidingView as NativeView, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  enabled?: boolean;
  behavior?: 'padding' | 'height' | 'position';
  mode?: string;
  /** What stands above the view: it knows its place only within its parent. */
  keyboardVerticalOffset?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Keeps a page's content above the keyboard. */
export function KeyboardAvoidingView({ enabled = true, behavior = 'padding', style, children, ...props }: Props) {
  return (
    <NativeView {...props} enabled={enabled} behavior={behavior} style={[{ flex: 1 }, style]}>
      {children}
    </NativeView>
  );
}
