/*
 * Lays out the return parcel form by filling LineForm with the store's state, and puts a carrier
 * picker and a parcel number field inside it. It keeps no state of its own: edits go out through
 * the action named in an on() string and come back as new state.
 */
import { definePage } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { makeStyles } from '../../runtime/looks';
import { ZorbelcInput } from '../../runtime/views';
import { FormRow } from './FormRow';
import { LineForm } from './LineForm';
import { PickerRow } from './PickerRow';
import { refundDeliveryStore } from './refundDelivery.store';

const NOTE =
  '请先跟客服确认后再自行寄回，寄回时一定要选择正确的快递公司和填写正确的快递单号，并提供快递面单图片作为凭证';

export default definePage({
  slug: 'app_usedcar-qororder_refunddelivery',
  title: '售后物流',
  template: 602890,
  workflowStoreOptionsFactory: refundDeliveryStore,
  createStyles: makeStyles((pm) => ({
    number: { height: pm(38), fontSize: pm(13), fontWeight: 'bold', textAlign: 'right' },
  })),
  // Several actions bound here, such as onShow and handleUploadResponse, are not written out in
  // the store but come from the objects it spreads in; renaming one there breaks the string here.
  // Before the order line has arrived there is no date, and the note shrinks to its label.
  Layout: ({ state, styles, on, t }) => (
    <LineForm
      title="售后物流"
      state={state}
      line={{ note: t('下单时间：') + (dateformat(state.orderitem?.created) ?? '') }}
      text={{
        value: state.formData.remark,
        placeholder: '请输入备注，还可以在下方上传寄件凭证',
        onChange: on('NativeTextarea1:onChange:handleRemarkChange:'),
      }}
      pictures={{
        images: state.images,
        onUpload: on('UploadContainer2:onResponse:handleUploadResponse:'),
        onDelete: on('View65:onClick:handleDeleteImage:'),
      }}
      note={{ title: '用户寄回物流说明', text: NOTE }}
      onRetry={on('LineForm:onRetry:onShow:')}
      onSubmit={on('View68:onClick:submit:')}
    >
      <PickerRow caption="物流信息" picker={state} onChange={on('Picker1:input:handlePickerChange:')} />
      <FormRow caption="物流单号">
        <ZorbelcInput
          value={state.formData.express_no}
          placeholder={t('填写物流单号')}
          style={styles.number}
          onChange={on('NativeInput1:onChange:handleLogisticsChange:')}
        />
      </FormRow>
    </LineForm>
  ),
});
