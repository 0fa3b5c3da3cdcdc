import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Undo2 from 'lucide-react-native/icons/undo-2';
import { StyleSheet } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, makeStyles } from '../../runtime/looks';
import { ZorbelcView } from '../../runtime/views';
import { DateField } from '../../widgets/DateField';
import { FieldRow } from '../../widgets/FieldRow';
import { InputField, NumberField } from '../../widgets/InputField';
import { PickerText } from '../../widgets/PickerText';
import { RegionPicker } from '../../widgets/region/RegionPicker';
import { BottomBar, Button, Card, Page } from '../common/views';
import { carFormStore, type CarFormProps } from './carForm.store';
import { CatalogueSheets } from './CatalogueSheets';
import { formRowLook } from './formRowLook';

const createStyles = makeStyles((pm) => ({
  // The card cuts off the rule above its first row.
  card: { paddingVertical: 0 },
  rows: { marginTop: -StyleSheet.hairlineWidth },
  picked: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: pm(4) },
  pickedText: { flexShrink: 1 },
}));

function CarFormScreen(props: CarFormProps & Styled<typeof createStyles>) {
  const { state, styles, on, t, pm } = props;
  const { formData, isReady } = state;
  const look = formRowLook(pm);
  const typed = { ...look, mode: 'input', placeholder: t('请输入') } as const;
  const steps = [
    { label: '品牌', name: formData.brand_name, onClick: on('View28:onClick:选择品牌:') },
    { label: '车系', name: formData.series_name, onClick: on('View30:onClick:选择车系:') },
    { label: '车型', name: formData.models_name, onClick: on('View38:onClick:选择车型:') },
  ];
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
      <Card style={styles.card}>
        <ZorbelcView viewStyle={styles.rows}>
          {steps.map(({ label, name, onClick }) => (
            <ZorbelcView key={label} onClick={onClick}>
              <FieldRow {...look} label={t(label)} valueStyle={styles.picked}>
                <PickerText
                  text={t(name ?? '')}
                  placeholder={t('请选择')}
                  numberOfLines={1}
                  pickerStyle={styles.pickedText}
                />
                <ChevronRight size={pm(14)} color={colors.disabled} />
              </FieldRow>
            </ZorbelcView>
          ))}
          <DateField
            {...look}
            label={t('上牌日期')}
            placeholder={t('请选择')}
            start="1970-01-01"
            end="2030-01-01"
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
        </ZorbelcView>
      </Card>
      <CatalogueSheets {...props} />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-add_my_car',
  title: '新增车辆',
  workflowStoreOptionsFactory: carFormStore,
  createStyles,
  Layout: CarFormScreen,
});
