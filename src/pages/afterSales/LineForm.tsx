import type { ComponentProps, ReactNode } from 'react';
import { colors, gap, makeStyles, radius, redGradient } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { NativeTextarea, type InputEvent } from '../../runtime/views';
import type { LoadState } from '../common/behaviours';
import type { OrderLine } from '../common/orders/orderRecords';
import { PictureTiles } from '../common/pictures';
import { BottomBar, Button, Card, Divider, FailedNotice, Page } from '../common/views';
import { afterSalesLook } from './afterSalesLook';
import { LineRow } from './LineRow';
import { NoteCard } from './NoteCard';

export interface LineState extends LoadState {
  orderitem: OrderLine | null;
  ready: boolean;
}

interface LineFormProps {
  title: string;
  state: LineState;
  line: Omit<ComponentProps<typeof LineRow>, 'line'>;
  /** The rows between the line and the text box. */
  children: ReactNode;
  text: { value: string; placeholder: string; onChange: (event: InputEvent) => void };
  pictures: ComponentProps<typeof PictureTiles>;
  note: ComponentProps<typeof NoteCard>;
  /** Loads the line again. */
  onRetry: () => void;
  onSubmit: () => void;
}

/** A page on which the buyer tells the shop something about an order line, in words and pictures. */
export function LineForm({ title, state, line, children, text, pictures, note, onRetry, onSubmit }: LineFormProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <Page
      title={title}
      {...afterSalesLook}
      bottom={
        <BottomBar>
          <Button caption="提交" color={redGradient} height={36} onClick={onSubmit} />
        </BottomBar>
      }
    >
      <Card>
        {/* The line's place is kept while it loads, so that the form does not move under a thumb. */}
        {state.orderitem || !state.hasFailed ? (
          <LineRow line={state.orderitem} {...line} />
        ) : (
          <FailedNotice hasFailed={state.hasFailed} picture="none" top={gap.md} onRetry={onRetry} />
        )}
        <Divider />
        {children}
        <NativeTextarea {...text} placeholder={t(text.placeholder)} rows={3} style={styles.text} />
        <PictureTiles {...pictures} />
      </Card>
      <NoteCard {...note} />
    </Page>
  );
}

const stylesFor = makeStyles((pm) => ({
  text: {
    minHeight: pm(76),
    marginTop: pm(gap.sm),
    padding: pm(gap.md),
    borderRadius: pm(radius.small),
    fontSize: pm(12),
    backgroundColor: colors.pageLight,
  },
}));
