import { useEffect, useEffectEvent, useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useCtrans } from '../net/translations';
import { ZorbelcText } from '../runtime/views';
import { useWidgetProxy, type ZorbelcVykProxy } from './base/ZorbelcVykProxy';

export interface TraceEntry {
  AcceptTime?: string;
  AcceptStation?: string;
}

interface Shipment {
  /** The entries that the page knows; without any, the carrier's `code` and the tracking `number` are looked up. */
  trace?: TraceEntry[] | null;
  code?: string;
  number?: string;
  mobile?: string;
}

interface LogisticsTraceProps extends Shipment {
  /** Of an entry's time, and of the notice that there is none. */
  leftStyle?: StyleProp<TextStyle>;
  rightStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onUpdate?: (items: TraceEntry[], data: LogisticsTraceProps & { isLoad: true; items: TraceEntry[] }) => void;
}

/** Null when there is nothing to look the entries up by. */
async function findEntries(
  vyk: ZorbelcVykProxy,
  { trace, code, number, mobile }: Shipment,
): Promise<TraceEntry[] | null> {
  if (trace?.length) return trace;
  if (!code || !number) return null;
  const { data } = await vyk.fetch('post/orderdelivery/get_trace_by_tracking_number', {
    expresscompany_code: code,
    tracking_number: number,
    mobile,
  });
  return data?.status === 'success' && Array.isArray(data.trace) ? data.trace : [];
}

/** A parcel's tracking history, in the order given. It is settled once, when the widget is placed. */
export function LogisticsTrace(props: LogisticsTraceProps) {
  const { trace, code, number, leftStyle, rightStyle, containerStyle } = props;
  const vyk = useWidgetProxy();
  const { t } = useCtrans();
  const [items, setItems] = useState(trace?.length ? trace : null);

  const find = useEffectEvent(() => findEntries(vyk, props));
  const report = useEffectEvent((found: TraceEntry[]) =>
    props.onUpdate?.(found, { ...props, isLoad: true, items: found }),
  );
  useEffect(() => {
    find().then(
      (found) => {
        if (!found) return;
        setItems(found);
        report(found);
      },
      (error) => console.warn('trace:error', error),
    );
  }, []);

  return (
    <View>
      {items?.length === 0 && <ZorbelcText style={leftStyle}>{`${t('暂无物流信息')}(${code}-${number})`}</ZorbelcText>}
      {/* Two entries may have the same time, so their places tell them apart. */}
      {items?.map(({ AcceptTime, AcceptStation }, index) => (
        <View key={index} style={containerStyle}>
          <ZorbelcText style={leftStyle}>{AcceptTime}</ZorbelcText>
          <ZorbelcText style={rightStyle}>{AcceptStation}</ZorbelcText>
        </View>
      ))}
    </View>
  );
}
