/*
 * Draws the page on which an invoice is applied for: a title form filled from `state.formData`, a
 * button for choosing an existing title, and the button that confirms. The screen keeps no state
 * of its own. Taps and edits go through `on` to the store action named in the event string, and
 * the changed state comes back as props.
 */
import { definePage, type Styled } from '../../runtime/definePage';
import { gap, makeStyles } from '../../runtime/looks';
import { Button, Page } from '../common/views';
import { applicationStore, type ApplicationProps } from './application.store';
import { invoiceLook } from './invoice';
import { TitleForm } from './TitleForm';

const createStyles = makeStyles((pm) => ({
  pick: { alignSelf: 'flex-end', margin: pm(gap.md) },
  confirm: { alignSelf: 'center', marginTop: pm(gap.md) },
}));

/**
 * `bindType` and `bindField` build a handler per type or field, with that value as `eventData`, so
 * one action serves the whole form.
 */
function ApplicationScreen({ state, styles, on }: ApplicationProps & Styled<typeof createStyles>) {
  return (
    <Page
      title="申请开票"
      {...invoiceLook}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      <TitleForm
        title={state.formData}
        personFields={['name', 'email']}
        bindType={(type) => on('View45:onClick:toggleHeaderType:', { eventData: type })}
        bindField={(field) => on('NativeInput16:onChange:handleChange:', { eventData: field })}
      />
      <Button
        caption="选择已有发票抬头"
        kind="text"
        size="small"
        style={styles.pick}
        onClick={on('View47:onClick:receiptSelect:')}
      />
      <Button
        caption="申请开票"
        width={100}
        height={34}
        style={styles.confirm}
        onClick={on('NativeButton4:onClick:handleConfirm:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpiao_apply',
  title: '申请开票',
  workflowStoreOptionsFactory: applicationStore,
  createStyles,
  Layout: ApplicationScreen,
});
