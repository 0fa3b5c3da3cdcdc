/*
 * Draws the feedback form: reason chips, a description with pictures, and the submit button in the
 * bottom bar. The values come from feedbackFormStore and changes go back to it through `on`, so a
 * chip turns red after the store has taken its key. The chip card also reports on the load, since
 * a failed one offers its retry there while the rest of the form is drawn as usual.
 */
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, redGradient } from '../../runtime/looks';
import { NativeTextarea, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { PictureTiles } from '../common/pictures';
import { BottomBar, Button, Card, Page, settingsLook } from '../common/views';
import { feedbackFormStore, type FeedbackFormProps } from './feedbackForm.store';
import { RequiredLabel } from './RequiredLabel';

function FeedbackFormScreen({ state, styles, on, t }: FeedbackFormProps & Styled<typeof createStyles>) {
  const bar = (
    <BottomBar edge="shadow">
      <Button caption="提交意见反馈" color={redGradient} onClick={on('View38:onClick:submit:')} />
    </BottomBar>
  );
  // Page gets neither isReady nor hasFailed here, unlike on the detail page, so the form appears
  // at once and doesn't wait for the reasons. The chip card has a fixed height until `ready` is
  // set, and then grows with the rows its chips need. PictureTiles is given its own question,
  // which asks to use the camera for feedback pictures.
  return (
    <Page title="意见反馈" {...settingsLook} bottom={bar}>
      <RequiredLabel text="反馈类型" style={styles.label} />
      <Card top={gap.sm} style={state.ready ? styles.chips : styles.awaitedChips}>
        {state.hasFailed && (
          <Button
            caption="加载失败，点击重试"
            kind="outlined"
            size="small"
            width={140}
            onClick={on('Reasons:onRetry:retry:')}
          />
        )}
        {state.reasons.map(({ key, name }) => {
          // While nothing is chosen no chip is marked, and the store's check on submit then asks
          // for a type.
          const isChosen = key === state.activeReasonUUID;
          return (
            <ZorbelcView
              key={key}
              accessibilityRole="radio"
              aria-checked={isChosen}
              viewStyle={[styles.chip, isChosen && styles.chosenChip]}
              onClick={on('View32:onClick:handleClickReason:', { eventData: key })}
            >
              <ZorbelcText numberOfLines={1} style={[styles.reason, isChosen && styles.chosenReason]}>
                {t(name)}
              </ZorbelcText>
            </ZorbelcView>
          );
        })}
      </Card>

      <RequiredLabel text="详细描述" style={styles.label} />
      <Card top={gap.sm}>
        <NativeTextarea
          rows={5}
          value={state.formData.name}
          placeholder={t('说说您的建议或问题，以便我们提供更好的服务')}
          placeholderTextColor={colors.disabled}
          style={styles.input}
          onChange={on('NativeTextarea2:onChange:onDescriptionChange:')}
        />
        <PictureTiles
          images={state.images}
          camera="front"
          question="是否允许使用相机拍照上传图片用于意见反馈的附件提交？"
          onUpload={on('UploadContainer2:onResponse:handleUploadResponse:')}
          onOpen={on('View27:onClick:clickImageEnlarge:')}
          onDelete={on('View26:onClick:handleDeleteImage:')}
        />
      </Card>
    </Page>
  );
}

/**
 * A chip is at least 86 units wide and at most as wide as the card; a longer name is cut to one
 * line. Its radius of 16 is half its height of 32, which makes the ends round. The chosen styles
 * come after the base ones and change colours alone, so choosing a chip doesn't shift its
 * neighbours.
 */
const createStyles = makeStyles((pm) => ({
  label: { marginTop: pm(gap.xl), marginHorizontal: pm(gap.md + gap.lg) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.sm), minHeight: pm(56) },
  // As high as two rows of chips, so that the description stays where it is when they come.
  awaitedChips: { height: pm(96), alignItems: 'center', justifyContent: 'center' },
  chip: {
    minWidth: pm(86),
    maxWidth: '100%',
    height: pm(32),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(16),
    backgroundColor: colors.field,
  },
  chosenChip: { backgroundColor: colors.redTint },
  reason: font.small(pm, colors.textStrong),
  chosenReason: { color: colors.red },
  input: { height: pm(100), fontSize: pm(12), color: colors.text },
}));

export default definePage({
  slug: 'app_usedcar-qorhelp_feedbackcreate',
  title: '意见反馈',
  workflowStoreOptionsFactory: feedbackFormStore,
  createStyles,
  Layout: FeedbackFormScreen,
});
