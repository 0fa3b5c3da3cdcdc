/*
 * Registers the page for editing a stored sale request. Its car comes from the loaded record and
 * is undefined until then; as hasAccount is not passed, no bank card appears.
 */
import { definePage } from '../../runtime/definePage';
import { editRequestStore } from './editRequest.store';
import { SaleFormScreen } from './SaleFormScreen';

export default definePage({
  slug: 'app_usedcar-edit_order',
  title: 'Rovaly卖车',
  template: 602277,
  workflowStoreOptionsFactory: editRequestStore,
  Layout: (props) => (
    <SaleFormScreen
      {...props}
      car={props.state.myCar?.data.user_vehicle_uuid__toone?.data}
      photoReason="是否允许使用相机拍照上传图片？"
      remarkPlaceholder="请输入车辆其他情况说明，如车况、改装、事故等"
    />
  ),
});
