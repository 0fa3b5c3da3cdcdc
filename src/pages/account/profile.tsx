/*
 * Draws the account settings page: a banner with the picture and its upload chip, then rows for
 * nickname, birthday, sex and mobile, then the two buttons. Layout waits for the store to be ready
 * and shows the form only when there is an account. Values come down from the store's state, and
 * changes go back through handlers made by on. In the strings given to on, the third part names a
 * store action and the fourth a path in the state, so a field with an empty third part is bound to
 * the state without an action of its own.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { DateField } from '../../widgets/DateField';
import { InputField } from '../../widgets/InputField';
import { LabelledSelector } from '../../widgets/LabelledSelector';
import { ZorbelUploadContainer } from '../../widgets/upload/ZorbelUploadContainer';
import { Avatar, avatarUpload, Banner } from '../common/account';
import { Button, EmptyNotice, Page } from '../common/views';
import { NO_BIRTHDAY, profileStore, type ProfileProps } from './profile.store';

type Props = ProfileProps & Styled<typeof createStyles>;

/**
 * Serves as both the icon's size and the padding beside it. The two must stay equal, or the text
 * would run under the arrow or stand away from it.
 */
const ARROW = 13;

/**
 * Sizes pass through pm, apart from the hairline border, which is already the thinnest line that
 * the device can draw.
 */
const createStyles = makeStyles((pm) => ({
  banner: { alignItems: 'center', justifyContent: 'center' },
  upload: { padding: pm(gap.md) },
  chip: {
    ...font.caption(pm, '#888888'),
    paddingHorizontal: pm(gap.md),
    paddingVertical: pm(2),
    borderRadius: pm(radius.card),
    backgroundColor: colors.pageGrey,
  },
  form: { padding: pm(gap.xxl) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(45),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e5e5e5',
  },
  field: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  label: { width: pm(80) },
  labelText: { color: colors.textStrong },
  value: { flex: 1 },
  right: { textAlign: 'right' },
  // It lies over the field's end, so that a tap on it opens the picker.
  arrow: { position: 'absolute', right: 0, pointerEvents: 'none' },
  beforeArrow: { paddingRight: pm(ARROW) },
  save: { marginTop: pm(30), marginBottom: pm(gap.xs) },
}));

/**
 * The nickname and mobile belong to the account, while sex belongs to the member and birthday
 * stands by itself in the state. The paths given to on follow that split, and the store's save
 * reads the values back from the same places.
 */
function Form({ state, styles, on, t, pm }: Props) {
  const { siteuser } = state;
  const sex = state.member?.data.sex;
  // Shared by the four fields, so that their labels form one column 80 wide and their values end
  // at the right edge.
  const look = {
    containerStyle: styles.field,
    labelStyle: styles.label,
    labelTextStyle: styles.labelText,
    valueStyle: styles.value,
    valueInputStyle: styles.right,
  };
  // Puts a field in a bordered row with an arrow at its end. Only the mobile row passes onClick,
  // because its field is a mere preview and the tap has to open another page. The date and sex
  // rows leave it undefined, and their pickers handle the tap.
  const withArrow = (field: ReactNode, onClick?: () => void) => (
    <ZorbelcView viewStyle={styles.row} onClick={onClick}>
      {field}
      <View style={styles.arrow}>
        <ChevronRight size={pm(ARROW)} color={colors.disabled} />
      </View>
    </ZorbelcView>
  );
  // A sex of 'default' is handed to the selector as null, so that the placeholder shows instead of
  // a chosen value. The option itself stays in the range, which lets a user go back to it after
  // picking 'male' or 'female'. The mobile row shows the number or, without one, the invitation to
  // bind it.
  return (
    <>
      <Banner tones={['#ffb9a8', '#ffe3d1']} height={160} style={styles.banner}>
        <Avatar picture={siteuser?._display_avatar} size={60} ring={colors.pageGrey} />
        <ZorbelUploadContainer
          {...avatarUpload}
          containerStyle={styles.upload}
          onChange={on('UploadContainer1:input:handleUpload:')}
        >
          <ZorbelcText style={styles.chip}>{t('更换头像')}</ZorbelcText>
        </ZorbelUploadContainer>
      </Banner>
      <View style={styles.form}>
        <View style={styles.row}>
          <InputField
            {...look}
            mode="input"
            label={t('昵称')}
            placeholder={t('请输入昵称')}
            value={siteuser?.nickname}
            onChange={on('VykappCloud3:input::siteuser.nickname')}
          />
        </View>
        {withArrow(
          <DateField
            {...look}
            pickerStyle={styles.beforeArrow}
            label={t('生日')}
            placeholder={t('选择生日')}
            start={NO_BIRTHDAY}
            end="2030-01-01"
            value={state.birthday}
            onChange={on('VykappCloud2:input::birthday')}
          />,
        )}
        {withArrow(
          <LabelledSelector
            {...look}
            pickerStyle={styles.beforeArrow}
            label={t('性别')}
            placeholder={t('选择性别')}
            range={state.sexChoices.map(({ label, value }) => ({ label: t(label), value }))}
            value={sex === 'default' ? null : sex}
            onChange={on('VykappCloud4:input::member.data.sex')}
          />,
        )}
        {withArrow(
          <InputField
            {...look}
            mode="preview"
            label={t('手机')}
            previewPlaceholder={t('点击绑定')}
            previewTextStyle={[styles.right, styles.beforeArrow]}
            value={siteuser?.mobile}
          />,
          on('View18:onClick:gotoBindMobile:'),
        )}
        <Button caption="保存" style={styles.save} onClick={on('NativeButton2:onClick:save:')} />
        <Button
          caption="重置密码"
          kind="text"
          size="small"
          color={colors.textMuted}
          onClick={on('View17:onClick:gotoPassword:')}
        />
      </View>
    </>
  );
}

/**
 * A load can succeed and still yield no account. Then the page is ready but has nothing to edit,
 * and the notice takes the form's place, so no save button is offered either.
 */
function Layout(props: Props) {
  const { state, on } = props;
  return (
    <Page
      title="账号设置"
      accent={colors.red}
      background={colors.white}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      {state.siteuser ? <Form {...props} /> : <EmptyNotice />}
    </Page>
  );
}

/**
 * Ties the store factory, the styles and the layout together under the slug. The factory itself is
 * passed, not a store, since it needs the page's proxy to build one.
 */
export default definePage({
  slug: 'app_usedcar-qoraccount_settings',
  title: '账号设置',
  template: 543091,
  workflowStoreOptionsFactory: profileStore,
  createStyles,
  Layout,
});
