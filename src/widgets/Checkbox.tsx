/*
 * Draws one of two SVG pictures depending on the value and reports a press. It keeps no state of
 * its own: onChange gets the opposite value, and the tick moves only when the parent passes that
 * value back.
 */
import { colors } from '../runtime/looks';
import { ZorbelcSvgXml, ZorbelcView } from '../runtime/views';
import { useResizeContext } from '../runtime/scale';
import { widenTouch } from './base/touchHeight';
import type { WidgetEvents } from './base/widgetEvents';

interface CheckboxProps extends WidgetEvents<boolean, CheckboxProps> {
  /**
   * Any truthy value counts as ticked, while onChange always reports a boolean.
   */
  value?: unknown;
  /** The pictures of the ticked and the empty box. */
  trueXml?: string;
  falseXml?: string;
  fillColor?: string;
  imageWidth?: number | string;
  imageHeight?: number | string;
  /** What a screen reader calls it. */
  accessibilityLabel?: string;
}

/**
 * Matches only a tag followed by a space, so '<svg width="8">' gets the fill and a bare '<svg>'
 * stays as it is.
 */
export const fillSvgColor = (xml: string, color: string) => xml.replaceAll('<svg ', `<svg fill="${color}" `);

export function Checkbox(props: CheckboxProps) {
  const { value, trueXml = '', falseXml = '', fillColor = colors.accent, imageWidth, imageHeight } = props;
  const { pm } = useResizeContext();
  return (
    <ZorbelcView
      accessibilityRole="checkbox"
      accessibilityLabel={props.accessibilityLabel}
      aria-checked={Boolean(value)}
      style={widenTouch(pm, parseFloat(String(imageHeight)) || 0)}
      onClick={() => props.onChange?.(!value, props)}
    >
      <ZorbelcSvgXml
        xml={fillSvgColor(value ? trueXml : falseXml, fillColor)}
        style={{ width: pm(imageWidth), height: pm(imageHeight) }}
      />
    </ZorbelcView>
  );
}
