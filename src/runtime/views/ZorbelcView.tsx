import { createContext, use, useCallback, useEffect, useRef, type ReactNode } from 'react';
import { Pressable, View, type AccessibilityRole, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import type { Dataset, DatasetEvent } from './dataset';
import { pressBySpace } from './pressBySpace';
import { useSteadyTap } from './steadyTap';

export interface ZorbelcViewProps extends Omit<ViewProps, 'style' | 'onClick'> {
  viewStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** The look while pressed. */
  hoverStyle?: StyleProp<ViewStyle>;
  dataset?: Dataset;
  onClick?: (event: DatasetEvent) => void;
  onLongPress?: (event: DatasetEvent) => void;
  /** Handles a touch and keeps it from the touchable views around. */
  catchClick?: (event: DatasetEvent) => void;
  disabled?: boolean;
  accessibilityRole?: AccessibilityRole;
  children?: ReactNode;
}

/** How a touch goes on to the touchable view around, as it does in the designer's other builds. */
const OuterClick = createContext<(() => void) | null>(null);

/** What is drawn on another layer is no part of the touchable view that opened it. */
export const ClickBoundary = ({ children }: { children: ReactNode }) => (
  <OuterClick value={null}>{children}</OuterClick>
);

/** A view that can be touched; without a handler it is a plain view. */
export function ZorbelcView({
  viewStyle,
  style,
  hoverStyle,
  dataset,
  onClick,
  onLongPress,
  catchClick,
  ...rest
}: ZorbelcViewProps) {
  if (!onClick && !onLongPress && !catchClick) return <View style={[style, viewStyle]} {...rest} />;
  return (
    <TouchableView
      {...{ hoverStyle, dataset, onClick, onLongPress, catchClick }}
      style={[style, viewStyle]}
      {...rest}
    />
  );
}

function TouchableView(props: Omit<ZorbelcViewProps, 'viewStyle'>) {
  const {
    style,
    hoverStyle = { opacity: 0.7 },
    dataset = {},
    onClick,
    onLongPress,
    catchClick,
    children,
    accessibilityRole = 'button',
    ...rest
  } = props;
  const outerClick = use(OuterClick);
  const click = () => {
    const event = { currentTarget: { dataset } };
    onClick?.(event);
    if (catchClick) catchClick(event);
    else outerClick?.();
  };
  const press = useSteadyTap(click, children, rest.accessibilityLabel);
  const latestClick = useRef(click);
  useEffect(() => {
    latestClick.current = click;
  });
  const innerClicked = useCallback(() => latestClick.current(), []);
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      style={({ pressed }) => [style, pressed && hoverStyle]}
      onPress={press}
      onKeyDown={rest.disabled ? undefined : pressBySpace(accessibilityRole, click)}
      onLongPress={onLongPress && (() => onLongPress({ currentTarget: { dataset } }))}
      {...rest}
    >
      <OuterClick value={innerClicked}>{children}</OuterClick>
    </Pressable>
  );
}
