/*
 * Draws the application page by filling LineForm with the store's state and actions. LineForm
 * supplies the line, the text box, the pictures, the note and the submit button; the picker for
 * the kind and its tip are added as children between the line and the text box.
 */
import { definePage } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { LineForm } from './LineForm';
import { PickerRow } from './PickerRow';
import { refundApplyStore } from './refundApply.store';
import { refundKinds } from './refundRecords';

/**
 * Left untranslated here, because NoteCard passes it through t.
 */
const NOTE =
  '请详细说明售后诉求，并且提供收货证明等信息，方便客服为您及时准确处理；与客服协商后可以自行寄回退换货商品并填写物流信息';

export default definePage({
  slug: 'app_usedcar-qororder_refundapply',
  title: '申请售后',
  template: 602887,
  workflowStoreOptionsFactory: refundApplyStore,
  createStyles: makeStyles((pm) => ({
    tip: {
      ...font.caption(pm, colors.accent),
      padding: pm(gap.sm),
      borderRadius: pm(radius.small),
      overflow: 'hidden',
      backgroundColor: colors.accentTint,
    },
  })),
  // orderitem is null until the line has loaded, hence the optional chain and the empty note. The
  // tip follows formData.type, so it changes with the picker and also when the store narrows the
  // choice. A retry runs onShow, the same way in as showing the page.
  Layout: ({ state, styles, on, t }) => (
    <LineForm
      title="申请售后"
      state={state}
      line={{ mode: 'e,100,100', note: dateformat(state.orderitem?.data?.order_uuid__toone?.created) ?? '' }}
      text={{
        value: state.formData.request_description,
        placeholder: '请输入申请理由',
        onChange: on('NativeTextarea1:onChange:handleNameChange:'),
      }}
      pictures={{
        images: state.images,
        onUpload: on('UploadContainer2:onResponse:handleUploadResponse:'),
        onDelete: on('View60:onClick:handleDeleteImage:'),
        onOpen: on('View59:onClick:clickImageEnlarge:'),
      }}
      note={{ title: '售后说明', text: NOTE }}
      onRetry={on('LineForm:onRetry:onShow:')}
      onSubmit={on('View62:onClick:submit:')}
    >
      <PickerRow caption="售后类型" picker={state} onChange={on('Picker1:input:handlePickerChange:')} />
      <ZorbelcText style={styles.tip}>{t(refundKinds[state.formData.type].tip)}</ZorbelcText>
    </LineForm>
  ),
});
