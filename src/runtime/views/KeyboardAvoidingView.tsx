import type { ReactNode } from 'react';
import { KeyboardAvoidingView as NativeView, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  enabled?: boolean;
  behavior?: 'padding' | 'height' | 'position';
  mode?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Keeps a page's content above the keyboard. */
export function KeyboardAvoidingView({ enabled = true, behavior = 'padding', style, children }: Props) {
  return (
    <NativeView enabled={enabled} behavior={behavior} style={[{ flex: 1 }, style]}>
      {children}
    </NativeView>
  );
}
