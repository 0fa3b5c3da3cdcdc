/*
 * Shows the form in which a car is added or edited, and registers it as a page with carFormStore.
 * The screen keeps no state of its own: it draws what the store holds and sends changes and
 * presses back through `on`. The lists for brand, series and model lie in CatalogueSheets, which
 * gets the same props and so works on the same state.
 */
import Undo2 from 'lucide-react-native/icons/undo-2';
import { toLocalTimeText } from '../../runtime/dateformat';
import { definePage } from '../../runtime/definePage';
import { ZorbelcView } from '../../runtime/views';
import { DateField } from '../../widgets/DateField';
import { FieldRow } from '../../widgets/FieldRow';
import { InputField, NumberField } from '../../widgets/InputField';
import { PickerText } from '../../widgets/PickerText';
import { RegionPicker } from '../../widgets/region/RegionPicker';
import { BottomBar, Button, Page, useFieldLook } from '../common/views';
import { carFormStore, type CarFormProps } from './carForm.store';
import { CatalogueSheets } from './CatalogueSheets';
import { FieldCard } from './FieldCard';

function CarFormScreen(props: CarFormProps) {
  const { state, on, t } = props;
  const { formData, isReady } = state;
  const look = useFieldLook();
  // `typed` is for fields with a keyboard, `picked` for those that open a picker and therefore
  // show an arrow.
  const typed = { ...look, placeholder: t('请输入') };
  const picked = { ...look, placeholder: t('请选择'), hasArrow: true };
  // No row has to be disabled while an earlier choice is missing, since the handlers step back by
  // themselves: a press on the model row with nothing chosen opens the brands.
  const steps = [
    { label: '品牌', name: formData.brand_name, onClick: on('View28:onClick:选择品牌:') },
    { label: '车系', name: formData.series_name, onClick: on('View30:onClick:选择车系:') },
    { label: '车型', name: formData.models_name, onClick: on('View38:onClick:选择车型:') },
  ];
  // Both buttons wait for isReady. The date field ends at today, cut to ten characters just as in
  // the store's check, so keep the two in step. The region picker shows state.adBindValue and not
  // a form field; its event names both that value and selectPosition, which copies the codes and
  // names into formData.
  return (
    <Page
      title="新增车辆"
      isReady={isReady}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        isReady && (
          <BottomBar edge="shadow">
            <Button caption="返回" kind="plain" icon={Undo2} onClick={on('View10:onClick:back:')} />
            <Button caption="保存" onClick={on('View9:onClick:clickSubmit:')} />
          </BottomBar>
        )
      }
    >
      <FieldCard>
        {steps.map(({ label, name, onClick }) => (
          <ZorbelcView key={label} onClick={onClick}>
            <FieldRow {...look} label={t(label)}>
              <PickerText {...picked} text={t(name ?? '')} numberOfLines={1} />
            </FieldRow>
          </ZorbelcView>
        ))}
        <DateField
          {...picked}
          label={t('上牌日期')}
          start="1970-01-01"
          end={toLocalTimeText().slice(0, 10)}
          value={formData.plate_time}
          onChange={on('VykappCloud13:input::formData.plate_time')}
        />
        <InputField
          {...typed}
          label={t('车牌')}
          value={formData.license_plate}
          onChange={on('VykappCloud8:input::formData.license_plate')}
        />
        <NumberField
          {...typed}
          label={t('行驶里程')}
          value={formData.mileage}
          onChange={on('VykappCloud15:input::formData.mileage')}
        />
        <InputField
          {...typed}
          label={t('车身颜色')}
          value={formData.color}
          onChange={on('VykappCloud10:input::formData.color')}
        />
        <RegionPicker
          {...look}
          label={t('上牌城市')}
          placeholder={t('选择地区')}
          value={state.adBindValue}
          onChange={on('VykappCloud16:input:selectPosition:adBindValue')}
        />
      </FieldCard>
      <CatalogueSheets {...props} />
    </Page>
  );
}

/**
 * Joins the store and the screen under one slug; CarFormProps is derived from this same store,
 * which keeps their types in line.
 */
export default definePage({
  slug: 'app_usedcar-add_my_car',
  title: '新增车辆',
  workflowStoreOptionsFactory: carFormStore,
  Layout: CarFormScreen,
});
