/*
 * Draws the partner application as three cards, for identity photos, personal data and premises,
 * above a single submit button. The cards read the store's state and write back through on, whose
 * strings name a view, an event, a store action if there is one, and the formData path to fill.
 * Small tables describe the photos, inputs and scales, and the cards map over them. What a
 * submission requires is checked in the store and not here.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { dateformat, qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';
import { InputField } from '../../widgets/InputField';
import { RadioGroup } from '../../widgets/RadioGroup';
import { MultiImageField } from '../../widgets/upload/MultiImageField';
import { ZorbelUploadContainer } from '../../widgets/upload/ZorbelUploadContainer';
import { onePictureUpload } from '../common/pictures/onePictureUpload';
import { Button, Card, Line, Page } from '../common/views';
import { applicationStore, type ApplicationProps } from './application.store';

type Props = ApplicationProps & Styled<typeof createStyles>;

const BACKGROUND = '#ffe5d2';
const CAPTION_COLOR = '#222222';

/**
 * Each field serves twice, to read the picture from formData and to build the path that an upload
 * writes to, so it must match a key of the form. The const assertion keeps the names as literal
 * types for that purpose.
 */
const cardSides = [
  { field: 'id_card_img1', name: '身份证人像面', caption: '点击身份证人像面', sample: 'identity/portrait.svg' },
  { field: 'id_card_img2', name: '身份证国徽面', caption: '点击身份证国徽面', sample: 'identity/emblem.svg' },
] as const;

/**
 * An empty action just writes the value, as in InputField:input::formData.name. The card number's
 * string has getbirth in the third place, so each input also restarts the delayed birthday check.
 */
const inputs = [
  { field: 'name', caption: '姓名', placeholder: '请输入您的姓名', type: 'text', action: '' },
  { field: 'mobile', caption: '电话', placeholder: '请输入手机号码', type: 'number', action: '' },
  { field: 'id_card', caption: '身份证号', placeholder: '请输入身份证号', type: 'idcard', action: 'getbirth' },
] as const;

/**
 * The id is what goes into store_scale, and the name is only its label. The blank form starts with
 * key_0, so the first scale is chosen from the beginning.
 */
const storeScales = [
  { id: 'key_0', name: '微型展厅（<100㎡，<10 辆车）' },
  { id: 'key_1', name: '小型门店（100-300㎡，10-30 辆车）' },
  { id: 'key_2', name: '中型门店（300-800㎡，30-80 辆车）' },
  { id: 'key_3', name: '大型卖场（800-2000㎡，80-150 辆车）' },
  { id: 'key_4', name: '超大型市场（>2000㎡，>150 辆车）' },
];

/**
 * Some measures belong together: a row's caption has a line height equal to the row's minimum
 * height, 44, which centres it in a row of one line, and a photo's caption is as wide as its
 * photo, 122.5, so the text stays beneath it.
 */
const createStyles = makeStyles((pm) => ({
  card: { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.06)' },
  photos: { flexDirection: 'row', justifyContent: 'space-between' },
  photo: { width: pm(122.5), height: pm(82), borderRadius: pm(radius.small) },
  photoCaption: { ...font.caption(pm, colors.textSecondary), width: pm(122.5), marginTop: pm(6), textAlign: 'center' },
  rows: { paddingVertical: pm(4) },
  row: { flexDirection: 'row', minHeight: pm(44) },
  divided: { borderTopWidth: 1, borderTopColor: colors.pageGrey },
  caption: { width: pm(80), fontSize: pm(13), lineHeight: pm(44), fontWeight: '600', color: CAPTION_COLOR },
  value: { flex: 1, justifyContent: 'center' },
  scales: { paddingBottom: pm(gap.sm) },
  text: font.small(pm),
  placeholder: font.small(pm, colors.textMuted),
  noLabel: { display: 'none' },
  button: { marginTop: pm(gap.xxl), marginHorizontal: pm(gap.xl) },
}));

/**
 * The dividing line sits on top of a row, so the first row goes without it. Rows that do not pass
 * isFirst get the line, which suits those that follow other content in their card.
 */
function Row({ caption, isFirst, children }: { caption: string; isFirst?: boolean; children: ReactNode }) {
  const styles = createStyles(usePage().pm);
  return (
    <View style={[styles.row, !isFirst && styles.divided]}>
      <Line text={caption} style={styles.caption} />
      <View style={styles.value}>{children}</View>
    </View>
  );
}

/**
 * Spread into all three cards, so that their margins, corners and padding stay alike.
 */
const card = { margin: gap.xl, top: gap.lg, radius: 8, padding: gap.xl };

/**
 * While a field is empty its sample drawing takes the picture's place, so qiniu is given a path in
 * either case. The upload area wraps the image, which makes the picture itself the place to tap.
 */
const Photos = ({ state, styles, on, t }: Props) => (
  <Card {...card} style={[styles.card, styles.photos]}>
    {cardSides.map(({ field, name, caption, sample }) => (
      <View key={field}>
        <ZorbelUploadContainer
          {...onePictureUpload}
          accessibilityLabel={t(name)}
          onChange={on(`UploadContainer:input::formData.${field}`)}
        >
          <Image source={qiniu(state.formData[field] || sample, 'e,253,170')} style={styles.photo} />
        </ZorbelUploadContainer>
        <Line text={caption} style={styles.photoCaption} />
      </View>
    ))}
  </Card>
);

/**
 * The rows for birthday and age appear only when the form has a birthday, whether derived from the
 * number or loaded with a stored application. They disappear again when a submission empties it.
 * An age that is empty or 0 reads 无.
 */
const Person = ({ state: { formData }, styles, on, t }: Props) => (
  <Card {...card} style={[styles.card, styles.rows]}>
    {inputs.map(({ field, caption, placeholder, type, action }, index) => (
      <Row key={field} caption={caption} isFirst={index === 0}>
        <InputField
          mode="input"
          type={type}
          value={formData[field]}
          placeholder={t(placeholder)}
          labelStyle={styles.noLabel}
          onChange={on(`InputField:input:${action}:formData.${field}`)}
        />
      </Row>
    ))}
    {formData.birthday ? (
      <>
        <Row caption="出生年月">
          <Line text={dateformat(formData.birthday, 'date')} style={styles.text} />
        </Row>
        <Row caption="年龄">
          <Line text={String(formData.age || '无')} style={styles.text} />
        </Row>
      </>
    ) : null}
  </Card>
);

/**
 * Scale names are translated for display while their ids pass through unchanged, so the stored
 * choice does not depend on the language. The licence is kept as a list even though multiple is
 * false.
 */
const Premises = ({ state: { formData }, styles, on, t }: Props) => (
  <Card {...card} style={[styles.card, styles.rows]}>
    {/* Beside their caption the choices would each break into a second line. */}
    <View style={styles.scales}>
      <Line text="门店规模" style={styles.caption} />
      <RadioGroup
        range={storeScales.map(({ id, name }) => ({ id, name: t(name) }))}
        value={formData.store_scale}
        btnGap={2}
        onChange={on('VykappCloud6:input::formData.store_scale')}
      />
    </View>
    <Row caption="营业执照">
      <MultiImageField
        value={formData.business_license}
        multiple={false}
        placeholder={t('点击上传')}
        labelStyle={styles.noLabel}
        valueInputStyle={styles.placeholder}
        onChange={on('VykappCloud7:input::formData.business_license')}
      />
    </Row>
  </Card>
);

/**
 * Page receives both the ready and the failed flag along with the retry action, so a load that
 * failed can be started again from here. The button only triggers the store's submission.
 */
function ApplicationScreen(props: Props) {
  const { state, styles, on } = props;
  return (
    <Page
      title="成为合伙人"
      background={BACKGROUND}
      isReady={state.isReady}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      <Photos {...props} />
      <Person {...props} />
      <Premises {...props} />
      <Button caption="立即提交" fontSize={16} style={styles.button} onClick={on('View29:onClick:提交信息:')} />
    </Page>
  );
}

/**
 * The createStyles given here supplies the styles prop of the cards. Row is not handed that prop
 * and calls createStyles itself with the page's pm.
 */
export default definePage({
  slug: 'app_usedcar-add_partner',
  title: '成为合伙人',
  template: 570264,
  workflowStoreOptionsFactory: applicationStore,
  createStyles,
  Layout: ApplicationScreen,
});
