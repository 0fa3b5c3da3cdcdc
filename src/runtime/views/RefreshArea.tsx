import type { ReactElement, ReactNode } from 'react';
import { RefreshControl, type RefreshControlProps, type StyleProp, type ViewStyle } from 'react-native';
import { useAccent } from '../looks';

export interface RefresherProps {
  /** Lets the user pull the content down to load it anew. */
  refresherEnabled?: boolean;
  /** Shows the indicator for as long as it is true. */
  refresherTriggered?: boolean;
  refresherBackground?: string;
  onRefresherRefresh?: () => void;
}

export interface RefreshAreaProps extends RefresherProps {
  style?: StyleProp<ViewStyle>;
  /** Draws the scroll view, which takes the style and the control. */
  children: (style: StyleProp<ViewStyle>, refreshControl?: ReactElement<RefreshControlProps>) => ReactNode;
}

/** Pull-to-refresh for any scroll view: here through the system's own control. */
export function RefreshArea({
  refresherEnabled,
  refresherTriggered = false,
  onRefresherRefresh,
  style,
  children,
}: RefreshAreaProps) {
  const accent = useAccent();
  const control = (
    <RefreshControl refreshing={refresherTriggered} colors={[accent]} onRefresh={() => onRefresherRefresh?.()} />
  );
  return children(style, refresherEnabled ? control : undefined);
}
