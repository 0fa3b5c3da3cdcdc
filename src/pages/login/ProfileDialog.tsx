/*
 * Shows a modal card with a row for the picture, a row for the nickname and a save button. It
 * edits `state.siteuser` through the store: an upload sends `handleUpload`, the text field sends
 * `handleInput` on a change and again on blur, and the rows redraw from the changed user. The
 * edits reach the user's profile only with `save`, which also closes the dialog. A tap on the mask
 * does not close it; the back key runs the action that `design.dialog.onBackKey` names.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { Image, ZorbelcInput, ZorbelcModal, ZorbelcText } from '../../runtime/views';
import { ZorbelUploadContainer } from '../../widgets/upload/ZorbelUploadContainer';
import { avatarUpload } from '../common/account/avatarUpload';
import { Button } from '../common/views';
import { shownNickname } from './login.store';
import type { DesignedProps } from './loginDesigns';
import { StatusBarSpacer } from './StatusBarSpacer';

/**
 * Tells the user what picture and nickname are for, and that choosing a picture may use the camera
 * and album permissions.
 */
const explanation =
  '获取用户头像、昵称，主要用于向用户提供具有辨识度的用户中心界面，此项操作如您选择拍照或上传本地头像，我们将使用您的相机、相册权限，请您知悉。';

/** Where a user sets their picture and nickname. */
export function ProfileDialog({ page }: { page: DesignedProps }) {
  const { state, design, on, t, pm } = page;
  const styles = stylesFor(pm);
  // Null for a guest, while the dialog is mounted with the page all the same. Children are
  // evaluated even when the modal is shut, so the rows need their own check; without it, reading
  // `_display_avatar` would throw. The modal opens only when there is a user, `showAccountModal`
  // asks for it and `showNick` allows it: for a guest the value is false whatever the other two
  // say.
  const { siteuser } = state;
  return (
    <ZorbelcModal
      accessibilityLabel={t('获取您的昵称、头像')}
      value={Boolean(state.showAccountModal && siteuser && state.showNick)}
      maskClosable={false}
      appendKeyboardHeight
      rootStyle={styles.root}
      onValueChange={on(`Modal1:onValueChange:${design.dialog.onBackKey}:`)}
    >
      <View style={styles.column}>
        {design.dialog.hasSpacer && <StatusBarSpacer />}
        <View style={styles.card}>
          <ZorbelcText accessibilityRole="header" style={styles.title}>
            {t('获取您的昵称、头像')}
          </ZorbelcText>
          <ZorbelcText style={styles.explanation}>{t(explanation)}</ZorbelcText>
          {siteuser && (
            <View style={styles.rows}>
              <ZorbelUploadContainer
                containerStyle={styles.row}
                accessibilityLabel={t('头像')}
                {...avatarUpload}
                onChange={on('UploadContainer2:input:handleUpload:')}
              >
                <ZorbelcText style={styles.label} numberOfLines={1}>
                  {t('头像')}
                </ZorbelcText>
                <Image source={qiniu(siteuser._display_avatar, 'e,300,300')} style={styles.thumbnail} />
                <ChevronRight size={pm(14)} color={colors.textMuted} />
              </ZorbelUploadContainer>
              <View style={styles.row}>
                <ZorbelcText style={styles.label} numberOfLines={1}>
                  {t('昵称')}
                </ZorbelcText>
                <ZorbelcInput
                  value={shownNickname(siteuser)}
                  type="nickname"
                  confirmType="done"
                  focus={state.focus}
                  placeholder={t('请输入昵称')}
                  style={styles.nickname}
                  onChange={on('NativeInput11:onChange:handleInput:')}
                  onBlur={on('NativeInput11:onBlur:handleInput:')}
                />
              </View>
            </View>
          )}
          <Button
            caption="保存"
            {...design.look.save}
            width={160}
            style={styles.save}
            onClick={on('NativeButton6:onClick:save:')}
          />
        </View>
      </View>
    </ZorbelcModal>
  );
}

/**
 * Both rows have the same height and a label of fixed width that does not shrink, so they line up.
 * `marginLeft: 'auto'` pushes the thumbnail and the arrow to the far right, under which the
 * right-aligned nickname ends. The hairlines are not passed through `pm`, as they are already the
 * thinnest line the platform draws.
 */
const stylesFor = makeStyles((pm) => ({
  root: { justifyContent: 'center', alignItems: 'center' },
  column: { width: pm(280) },
  card: { alignItems: 'center', padding: pm(gap.xxl), borderRadius: pm(radius.card), backgroundColor: colors.white },
  title: { ...font.heading(pm), lineHeight: pm(24) },
  explanation: { ...font.caption(pm, colors.textMuted), marginTop: pm(gap.sm) },
  rows: {
    alignSelf: 'stretch',
    marginTop: pm(14),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(50),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.divider,
  },
  label: { ...font.body(pm), flexShrink: 0, width: pm(60) },
  thumbnail: {
    width: pm(30),
    height: pm(30),
    marginLeft: 'auto',
    marginRight: pm(gap.sm),
    borderRadius: pm(radius.small),
    borderWidth: 1,
    borderColor: colors.divider,
    backgroundColor: colors.placeholder,
  },
  nickname: { flex: 1, minWidth: 0, height: '100%', fontSize: pm(13), textAlign: 'right' },
  save: { marginTop: pm(gap.xxl) },
}));
