/*
 * Defines the page for a new sale request by giving the shared `SaleFormScreen` what is special
 * here: a title with a way home in place of the back arrow, a button for changing the car, and the
 * account part.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { definePage } from '../../runtime/definePage';
import { Button, HomeTitle } from '../common/views';
import { newRequestStore } from './newRequest.store';
import { SaleFormScreen } from './SaleFormScreen';

export default definePage({
  slug: 'app_usedcar-page3',
  title: 'Rovaly卖车',
  workflowStoreOptionsFactory: newRequestStore,
  // `myCar` is null until a car is found, and the screen then gets undefined for `car`.
  Layout: (props) => (
    <SaleFormScreen
      {...props}
      car={props.state.myCar?.data}
      header={{
        backArrowVisibility: 'hidden',
        children: <HomeTitle title="Rovaly卖车" icon={ChevronLeft} onHome={props.on('View55:onClick:gotoHome:')} />,
      }}
      changeCar={
        <Button
          caption="更改车辆 >"
          kind="outlined"
          size="small"
          height={22}
          fontSize={10}
          onClick={props.on('View35:onClick:topage:', { eventData: 'my_car' })}
        />
      }
      hasAccount
      photoReason="是否允许使用相机拍照上传图片？用于提交车辆图片，在平台中展示。"
      remarkPlaceholder="请输入车辆其他情况说明，如车辆车架号、车况、改装、事故等"
    />
  ),
});
