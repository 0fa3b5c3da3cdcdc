/*
 * Fades a view in through CSS keyframes, ending at its own opacity.
 */
import { View, type ViewProps, type ViewStyle } from 'react-native';

const fade = { animationKeyframes: { from: { opacity: 0 } }, animationDuration: '150ms' } as ViewStyle;

export const FadeIn = ({ style, ...rest }: ViewProps) => <View style={[style, fade]} {...rest} />;
