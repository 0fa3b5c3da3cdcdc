/*
 * Draws the three parts of a store application: the choice of a type, the details and the photos.
 * They hold no state of their own. What they show comes from the application store's state, and
 * edits go back through `on`, where `eventData` names the form field or carries the chosen record.
 * The type chosen in the first part decides which extra questions the second one shows.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image, ZorbelcView } from '../../runtime/views';
import { ChoiceSelect } from '../../widgets/ChoiceSelect';
import { FieldRow } from '../../widgets/FieldRow';
import { OrderForm } from '../../widgets/form/OrderForm';
import { InputField } from '../../widgets/InputField';
import { PickerText } from '../../widgets/PickerText';
import { RegionPicker } from '../../widgets/region/RegionPicker';
import { ZorbelUploadContainer } from '../../widgets/upload/ZorbelUploadContainer';
import { Card, Line, useFieldLook } from '../common/views';
import type { ApplicationProps } from './application.store';

/**
 * A tap sends the whole type record and not just its uuid, because `selectType` also takes the
 * type's questions from it.
 */
export function TypeStep({ state, on, pm }: ApplicationProps) {
  const styles = stylesFor(pm);
  return (
    <>
      <Line text="店铺类型" style={styles.heading} />
      {state.typeChoices.map((type) => {
        // Before a choice `type_uuid` is null, which matches no record, so no row is ticked.
        const isChosen = type.uuid === state.formData.type_uuid;
        return (
          <ZorbelcView
            key={type.uuid}
            style={[styles.type, isChosen && styles.chosen]}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onClick={on('Type:onClick:selectType:', { eventData: type })}
          >
            <Image source={qiniu(type.data.image, 'e,120,120')} style={styles.typePicture} />
            <View style={styles.grow}>
              <Line text={type.data.name} style={font.largeBold(pm)} />
              <Line text={type.data.summary} lines={2} style={styles.hint} />
            </View>
            {isChosen && <CircleCheck size={pm(18)} color={colors.accent} style={styles.tick} />}
          </ZorbelcView>
        );
      })}
    </>
  );
}

/**
 * The keys are fields of `formData`, and the values are label and placeholder in that order. An
 * entry here draws nothing by itself; `DetailsStep` places the rows one by one.
 */
const textRows = {
  name: ['店铺名称', '请输入店铺名称'],
  contact_name: ['联系人姓名', '请输入联系人姓名'],
  contact_mobile: ['联系人电话', '请输入联系人手机号'],
  description: ['店铺简介', '请输入店铺简介'],
  detail: ['详细地址', '请输入详细地址'],
};

/** Gives a row the arrow that the region's has of its own. */
function WithArrow({ children }: PropsWithChildren) {
  // Reads `pm` from the page context, so callers need pass nothing but the row.
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.withArrow}>
      <View style={styles.arrow}>
        <ChevronRight size={pm(14)} color={colors.disabled} />
      </View>
      {children}
    </View>
  );
}

export function DetailsStep({ state, on, t, pm }: ApplicationProps) {
  const { formData } = state;
  const styles = stylesFor(pm);
  const look = useFieldLook();
  // Keeps the value clear of the arrow that `WithArrow` lays over the row's right edge: 18 of
  // padding for an arrow of 14. `RegionPicker` gets the plain look, as it has an arrow of its own.
  const pickerLook = { ...look, valueInputStyle: [look.valueInputStyle, styles.beforeArrow] };
  // `eventData` tells `handleChange` where to write, so the `name` row changes
  // `state.formData.name`. This is a plain function and not a component: a component created here
  // would be a new type on each render, and its input would be mounted afresh and lose focus while
  // typing.
  const textRow = (field: keyof typeof textRows) => (
    <InputField
      {...look}
      type={field === 'contact_mobile' ? 'phone' : 'text'}
      label={t(textRows[field][0])}
      placeholder={t(textRows[field][1])}
      value={formData[field]}
      onChange={on('Input:onChange:handleChange:', { eventData: field })}
    />
  );
  // Undefined while no category is chosen, or when the saved one is no longer among the choices;
  // the row then gets an empty text with its placeholder.
  const category = state.categoryChoices.find(({ key }) => key === formData.category_uuid);

  // The category row just opens the popup, and the choice arrives in the form from there. The
  // region shows `adBindValue`, while `selectPosition` copies its address into the form. The
  // second card appears when the type has questions; `!!` turns a length of 0 into false, which
  // would otherwise be rendered as a bare number.
  return (
    <>
      <Card title="店铺信息">
        <Line text="请仔细填写店铺信息，以免影响审核结果" lines={2} style={styles.hint} />
        {textRow('name')}
        <ZorbelcView onClick={on('CategoryRow:onClick:openPop:')}>
          <WithArrow>
            <FieldRow {...pickerLook} label={t('主营类目')}>
              <PickerText {...pickerLook} text={t(category?.name ?? '')} placeholder={t('请选择主营类目')} />
            </FieldRow>
          </WithArrow>
        </ZorbelcView>
        {textRow('contact_name')}
        {textRow('contact_mobile')}
        {textRow('description')}
        <RegionPicker
          {...look}
          label={t('所在地区')}
          placeholder={t('选择地区')}
          value={state.adBindValue}
          onChange={on('Region:input:selectPosition:adBindValue')}
        />
        {textRow('detail')}
        <WithArrow>
          <ChoiceSelect
            {...pickerLook}
            containerStyle={[look.containerStyle, styles.lastRow]}
            label={t('发货方式')}
            placeholder={t('请选择发货方式')}
            choices={state.deliveryTypes.map(({ key, name }) => ({ key, name: t(name) }))}
            value={formData.delivery_type}
            onChange={on('Delivery:input::formData.delivery_type')}
          />
        </WithArrow>
      </Card>
      {!!formData.infoform?.fields?.length && (
        <Card title="其他资料">
          <OrderForm
            {...look}
            form={formData.infoform}
            value={formData.infoformdata ?? {}}
            placeholder={t('请输入')}
            gapWidth={10}
            bgColor={colors.disabled}
            activeBgColor={colors.red}
            onChange={on('Form:input::formData.infoformdata')}
          />
        </Card>
      )}
    </>
  );
}

/**
 * `height` belongs to a width of 760 and is used both in the picture's address and for its frame,
 * so 371 gives a ratio of about 2.05. `as const` keeps `field` a literal that can index
 * `formData`.
 */
const photos = [
  {
    field: 'image',
    title: '门脸图片',
    hint: '建议上传带有招牌信息的门脸图片，并提供左右邻居商户或环境图，方便用户找店',
    height: 371,
  },
  { field: 'license_image', title: '营业执照', hint: '请上传店铺的最新执照', height: 457 },
] as const;

/**
 * Until something is uploaded, a new application shows the placeholder pictures here.
 * `submitCreate` compares against those same values to tell that a photo is missing.
 */
export function PhotosStep({ state, on, t, pm }: ApplicationProps) {
  const styles = stylesFor(pm);
  return photos.map(({ field, title, hint, height }) => (
    <Card key={field} title={title}>
      <Line text={hint} lines={3} style={styles.hint} />
      <ZorbelUploadContainer
        provider="default"
        vykappCount={1}
        darurAccept="ImagePicker:Images"
        accessibilityLabel={t(title)}
        onChange={on('Upload:onChange:handleLogo:', { eventData: field })}
      >
        <Image
          source={qiniu(state.formData[field], `e,760,${height}`)}
          mode="aspectFit"
          style={[styles.photo, { aspectRatio: 760 / height }]}
        />
      </ZorbelUploadContainer>
    </Card>
  ));
}

/**
 * Declared after the components that use it, which works because they call it while rendering,
 * when the module has already been evaluated. `type` has a white border so that `chosen` changes
 * the colour and not the size. `arrow` and `tick` are positioned absolutely and take no room in
 * their rows.
 */
const stylesFor = makeStyles((pm) => ({
  grow: { flex: 1 },
  heading: { ...font.title(pm), marginHorizontal: pm(gap.lg), marginTop: pm(gap.xl) },
  hint: font.caption(pm, colors.textMuted),
  withArrow: { justifyContent: 'center' },
  arrow: { position: 'absolute', right: 0 },
  lastRow: { borderBottomWidth: 0 },
  beforeArrow: { paddingRight: pm(18) },
  type: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.md),
    marginHorizontal: pm(gap.md),
    marginTop: pm(gap.md),
    padding: pm(gap.lg),
    borderRadius: pm(radius.card),
    borderWidth: pm(1),
    borderColor: colors.white,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.accent },
  tick: { position: 'absolute', top: pm(gap.sm), right: pm(gap.sm) },
  typePicture: { width: pm(50), height: pm(50), borderRadius: pm(radius.small) },
  photo: { width: '100%', marginTop: pm(gap.md), borderRadius: pm(radius.small), backgroundColor: colors.pageLight },
}));
