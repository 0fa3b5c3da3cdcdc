/*
 * Draws the account deletion form: a warning, the reasons, a description, pictures, and the submit
 * button in the bottom bar. The screen reads the state of deletionRequestStore and binds its
 * events to the store through `on`, so a tap or a typed word reaches the state first and the
 * screen after it. While the reasons are loading, their room is kept free.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius, redGradient } from '../../runtime/looks';
import { NativeTextarea, ZorbelcText } from '../../runtime/views';
import { PictureTiles } from '../common/pictures';
import { BottomBar, Button, Card, Page, settingsLook } from '../common/views';
import { CHOICE_HEIGHT, ChoiceList } from './ChoiceList';
import { deletionRequestStore, type DeletionRequestProps } from './deletionRequest.store';
import { RequiredLabel } from './RequiredLabel';

const WARNING =
  '温馨提示：注销账号后，您的所有数据和账号信息将全部丢失，账号一旦注销不可恢复，为避免您的个人损失，请谨慎操作。';

/**
 * `styles` is built from the createStyles handed to definePage below, which is why the props are
 * joined with Styled.
 */
function DeletionRequestScreen({ state, styles, on, t, pm }: DeletionRequestProps & Styled<typeof createStyles>) {
  const bar = (
    <BottomBar edge="shadow">
      <Button caption="申请注销" color={redGradient} height={36} onClick={on('View29:onClick:submit:')} />
    </BottomBar>
  );
  // The description is kept in formData.name, which is also the field the store checks on submit.
  // The event string for the reasons ends in the state field activeReasonUUID, where the others
  // end in the name of an action. Once awaitsReasons is false the wrapper's style is false too,
  // which React Native ignores, and the list takes its natural height.
  return (
    <Page title="注销账号" {...settingsLook} bottom={bar}>
      <View style={styles.warning}>
        <View style={styles.warningIcon}>
          <CircleAlert size={pm(14)} color={colors.red} />
        </View>
        <ZorbelcText numberOfLines={6} style={styles.warningText}>
          {t(WARNING)}
        </ZorbelcText>
      </View>
      <Card>
        <RequiredLabel text="注销原因" style={styles.label} />
        <View style={state.awaitsReasons && styles.awaitedReasons}>
          <ChoiceList
            choices={state.reasons}
            value={state.activeReasonUUID}
            onChange={on('VykappCloud2:input::activeReasonUUID')}
          />
        </View>
        <NativeTextarea
          rows={4}
          value={state.formData.name}
          placeholder={t('您的意见和反馈对我们非常重要，有利于我们改善服务。如果您有任何意见或建议，请您在此填写。')}
          placeholderTextColor={colors.disabled}
          style={styles.input}
          onChange={on('NativeTextarea1:onChange:onDescriptionChange:')}
        />
        <PictureTiles
          images={state.images}
          onUpload={on('UploadContainer2:onResponse:handleUploadResponse:')}
          onOpen={on('View31:onClick:clickImageEnlarge:')}
          onDelete={on('View28:onClick:handleDeleteImage:')}
        />
      </Card>
    </Page>
  );
}

/**
 * awaitedReasons keeps room for five rows, 5 * 34 = 170 units, so with five reasons nothing below
 * moves when they arrive. It is a minimum height, so a longer list isn't cut off.
 */
const createStyles = makeStyles((pm) => ({
  warning: { flexDirection: 'row', gap: pm(gap.xs), marginTop: pm(gap.md), marginHorizontal: pm(gap.xl) },
  warningIcon: { paddingTop: pm(1) },
  warningText: { ...font.caption(pm, colors.textMuted), flex: 1 },
  label: { marginBottom: pm(gap.xs) },
  awaitedReasons: { minHeight: pm(5 * CHOICE_HEIGHT) },
  input: {
    ...font.small(pm),
    height: pm(90),
    marginTop: pm(gap.sm),
    padding: pm(gap.md),
    borderRadius: pm(radius.small),
    backgroundColor: colors.pageLight,
  },
}));

export default definePage({
  slug: 'app_usedcar-qorapplyd_apply',
  title: '注销账号',
  template: 883597,
  workflowStoreOptionsFactory: deletionRequestStore,
  createStyles,
  Layout: DeletionRequestScreen,
});
