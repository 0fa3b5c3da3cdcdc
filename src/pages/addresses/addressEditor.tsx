/*
 * Draws the address form as two cards, one for the receiver and the region and one for the tag and
 * the default switch, above a bar with the save button. The whole props object is passed down, so
 * each part takes state, styles, translation and handlers from it. Text inputs share one store
 * action and tell it their field through eventData. The region picker and the paste box come and
 * go with flags that the store sets.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius, redGradient } from '../../runtime/looks';
import { ZorbelcInput, ZorbelcText } from '../../runtime/views';
import { RegionPicker } from '../../widgets/region/RegionPicker';
import { ToggleSwitch } from '../../widgets/ToggleSwitch';
import { BottomBar, Button, Card, Chip, Divider, Page } from '../common/views';
import { addressEditorStore, type AddressEditorProps } from './addressEditor.store';

type Props = AddressEditorProps & Styled<typeof createStyles>;

/**
 * Each key is at once a field of formData and the eventData that handleChange receives, so a new
 * key needs a matching field in the store. The const assertion keeps the keys and input types as
 * literals for the props below.
 */
const inputs = {
  name: { caption: '联系人', placeholder: '填写联系人姓名', type: 'text' },
  mobile: { caption: '手机号码', placeholder: '填写联系人手机号码', type: 'number' },
  detail: { caption: '详细地址', placeholder: '街道、门牌号等', type: 'text' },
} as const;

/**
 * The hidden style is for the region picker's own label, since Row already draws a caption. The
 * hint's negative margin pulls it up towards the switch that it explains.
 */
const createStyles = makeStyles((pm) => ({
  card: { paddingVertical: 0 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: pm(44) },
  caption: { ...font.body(pm), minWidth: pm(68) },
  control: { flex: 1 },
  input: { height: pm(44), padding: 0, fontSize: pm(12), color: colors.text },
  hidden: { display: 'none' },
  paste: {
    marginBottom: pm(gap.lg),
    padding: pm(gap.md),
    minHeight: pm(60),
    borderRadius: pm(radius.small),
    fontSize: pm(12),
    backgroundColor: colors.field,
  },
  tags: { flexDirection: 'row', gap: pm(gap.sm) },
  toggle: { alignItems: 'flex-end' },
  hint: { ...font.caption(pm, colors.textMuted), marginTop: pm(-6), marginBottom: pm(gap.lg) },
}));

/**
 * Translates the caption itself, so callers pass the plain text. The caption has a minimum width
 * and not a fixed one: short captions line up in a column, and a longer one such as '设置默认地址' can
 * take the room it needs.
 */
function Row({ caption, children, styles, t }: Props & { caption: string; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
      <View style={styles.control}>{children}</View>
    </View>
  );
}

/**
 * An address may lack a field, and the input then gets an empty string. The typed text returns
 * through handleChange, which writes it to the same field that is read here.
 */
function InputRow({ field, ...props }: Props & { field: keyof typeof inputs }) {
  const { state, styles, on, t } = props;
  const { caption, placeholder, type } = inputs[field];
  return (
    <Row caption={caption} {...props}>
      <ZorbelcInput
        type={type}
        value={state.formData[field] ?? ''}
        placeholder={t(placeholder)}
        style={styles.input}
        onChange={on('Input:onChange:handleChange:', { eventData: field })}
      />
    </Row>
  );
}

/**
 * Only the picker depends on showAdcodeEdit, not its row. While the store swaps the picker's
 * value, the row's minimum height holds the place and the inputs below do not jump. The picker's
 * handler names both an action and a path, since a choice has to reach formData as well as
 * adBindValue. The paste box shows text, which the store empties once a reply is accepted.
 */
function ReceiverCard(props: Props) {
  const { state, styles, on, t } = props;
  return (
    <Card style={styles.card}>
      <InputRow field="name" {...props} />
      <Divider room={0} />
      <InputRow field="mobile" {...props} />
      <Divider room={0} />
      <Row caption="选择地区" {...props}>
        {state.showAdcodeEdit && (
          <RegionPicker
            value={state.adBindValue}
            adcodeTree={state.adcodeTree}
            placeholder={t('选择地区')}
            placeholderTextColor={colors.textMuted}
            labelStyle={styles.hidden}
            onChange={on('Region:input:selectPosition:adBindValue')}
          />
        )}
      </Row>
      <Divider room={0} />
      <InputRow field="detail" {...props} />
      {state.showPasteText && (
        <ZorbelcInput
          rows={3}
          value={state.text}
          placeholder={t('长按粘贴地址文字到这里自动识别')}
          style={styles.paste}
          onChange={on('Paste:onChange:handleTextChange:')}
        />
      )}
    </Card>
  );
}

/**
 * Tags are compared by name, because the address stores the name and not the id. A stored tag that
 * is not in the list leaves the chips unchosen, and a save sends it back unchanged unless a chip
 * is tapped. The switch is bound straight to formData.is_default and needs no action.
 */
function OptionsCard(props: Props) {
  const { state, styles, on, t } = props;
  return (
    <Card style={styles.card}>
      <Row caption="标签" {...props}>
        <View style={styles.tags}>
          {state.tags.map((tag) => (
            <Chip
              key={tag.id}
              caption={tag.name}
              role="radio"
              isChosen={tag.name === state.formData.tag}
              onClick={on('Tag:onClick:clickTag:', { eventData: tag })}
            />
          ))}
        </View>
      </Row>
      <Divider room={0} />
      <Row caption="设置默认地址" {...props}>
        <View style={styles.toggle}>
          <ToggleSwitch
            value={state.formData.is_default}
            bgColor={colors.pageGrey}
            activeBgColor={colors.red}
            accessibilityLabel={t('设置默认地址')}
            onChange={on('Default:input::formData.is_default')}
          />
        </View>
      </Row>
      <ZorbelcText style={styles.hint}>{t('提醒：下单会优先使用该地址')}</ZorbelcText>
    </Card>
  );
}

function AddressEditorScreen(props: Props) {
  const { state, on } = props;
  // Until the load ends, item is null for a stored address too, so this title would wrongly
  // announce a new one. That is why the page gets an empty title before it is ready.
  const title = state.item ? '编辑地址' : '新建地址';
  // The save button also waits for the load. A save before it would find no item and create a
  // second address instead of updating the stored one.
  return (
    <Page
      title={state.ready ? title : ''}
      accent={colors.red}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        state.ready && (
          <BottomBar>
            <Button caption="保存" color={redGradient} height={35} onClick={on('Save:onClick:save:')} />
          </BottomBar>
        )
      }
    >
      <ReceiverCard {...props} />
      <OptionsCard {...props} />
    </Page>
  );
}

/**
 * The title given here is fixed, while the screen passes Page the one that fits the item.
 */
export default definePage({
  slug: 'app_usedcar-qoraddress_edit',
  title: '编辑地址',
  workflowStoreOptionsFactory: addressEditorStore,
  createStyles,
  Layout: AddressEditorScreen,
});
