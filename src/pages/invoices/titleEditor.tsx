/*
 * Draws the editor for an invoice title: the shared form, filled from `state.formData`, and a bar
 * with the save button. Edits and the save go through `on` to the store.
 */
import { definePage } from '../../runtime/definePage';
import { BottomBar, Button, Page } from '../common/views';
import { invoiceLook } from './invoice';
import { titleEditorStore, type TitleEditorProps } from './titleEditor.store';
import { TitleForm } from './TitleForm';

function TitleEditorScreen({ state, on }: TitleEditorProps) {
  // The strict comparison matters: null, before the first show, gets the edit heading. The save
  // bar waits for `ready`, so a title can't be saved before it has loaded.
  return (
    <Page
      title={state.currentUUID === '' ? '添加发票抬头' : '编辑发票抬头'}
      {...invoiceLook}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        state.ready && (
          <BottomBar>
            <Button caption="保存发票" height={34} onClick={on('Save:onClick:handleConfirm:')} />
          </BottomBar>
        )
      }
    >
      <TitleForm
        title={state.formData}
        personFields={['name']}
        bindType={(type) => on('Type:onClick:toggleHeaderType:', { eventData: type })}
        bindField={(field) => on('Input:onChange:handleChange:', { eventData: field })}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpiao_receiptedit',
  title: '编辑发票抬头',
  workflowStoreOptionsFactory: titleEditorStore,
  Layout: TitleEditorScreen,
});
