import type { PointerEvent } from 'react';
import { colors } from '../../runtime/looks';
import type { SliderProps } from './Slider';

/**
 * The browser's own slider, with its keyboard. It misreads a pointer when it lies on its side, so the pointer's place
 * is read here, along the slider as it lies.
 */
export function Slider({ value, onValueChange }: SliderProps) {
  const move = ({ buttons, currentTarget, nativeEvent }: PointerEvent<HTMLElement>) => {
    if (buttons !== 1) return;
    currentTarget.setPointerCapture(nativeEvent.pointerId);
    onValueChange(Math.min(Math.max(nativeEvent.offsetX / currentTarget.offsetWidth, 0), 1));
  };
  return (
    <div
      onPointerDown={move}
      onPointerMove={move}
      style={{ display: 'flex', flex: 1, minWidth: 0, height: 40, touchAction: 'none' }}
    >
      <input
        type="range"
        min={0}
        max={1}
        step={0.01}
        value={value}
        onChange={({ target }) => onValueChange(Number(target.value))}
        style={{ flex: 1, minWidth: 0, margin: 0, accentColor: colors.white, pointerEvents: 'none' }}
      />
    </div>
  );
}
