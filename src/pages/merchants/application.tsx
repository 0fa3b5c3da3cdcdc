/*
 * Draws the merchant application page, which is either a three-step form or the outcome of an
 * application already sent in. The store's `item` and `is_edit` choose between the two, and
 * `activeStep` chooses the visible step and the captions of the bottom bar. The steps, the outcome
 * view and the category sheet get the same page props, so they share one store state and send
 * their events back through `on`.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import { Activity } from 'react';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { TemplateText } from '../../widgets/TemplateText';
import { BottomBar, Button, Line, Page } from '../common/views';
import { applicationStore, type ApplicationProps } from './application.store';
import { DetailsStep, PhotosStep, TypeStep } from './ApplicationSteps';
import { CategorySheet } from './CategorySheet';
import { merchantLook } from './merchantLook';

/**
 * Kept in step order, while `activeStep` counts from 1: step 2 is `steps[1]`, the details. The
 * first entry has no `back`, which leaves the back button out.
 */
const steps = [
  { Step: TypeStep, forward: '下一步' },
  { Step: DetailsStep, back: '选择店铺类型', forward: '继续完善资料' },
  { Step: PhotosStep, back: '上一步', forward: '提交审核' },
];

/**
 * `state` is matched with the record's `apply_state`. Entries without `button` get the default
 * caption in `Review`.
 */
const reviews = [
  {
    state: 'tocheck',
    Icon: Clock,
    color: colors.accent,
    title: '资料审核中',
    note: '请耐心等待审核，如有疑问请联系客服',
  },
  { state: 'success', Icon: CircleCheck, color: colors.green, title: '已通过审核', note: '您的申请已通过审核' },
  { state: 'refuse', Icon: CircleX, color: colors.red, title: '您的申请未通过', button: '重新提交' },
];

function Review({ state: { item }, on, t, pm }: ApplicationProps) {
  const styles = stylesFor(pm);
  // A missing `apply_state`, or one without an entry, draws nothing.
  const review = reviews.find(({ state }) => state === item?.data.apply_state);
  if (!review) return null;
  const { Icon, color, title, note, button = '更改信息' } = review;
  // False for the other states, so a reason still held in the record stays hidden after approval.
  // The `!!` below keeps an empty string from being rendered outside a text element, which React
  // Native does not accept.
  const reason = review.state === 'refuse' && item?.data.refuse_reason;
  return (
    <View style={styles.review}>
      <Icon size={pm(70)} color={color} strokeWidth={1.2} />
      <Line text={title} style={font.heading(pm)} />
      {note && <Line text={note} lines={2} style={styles.note} />}
      {!!reason && <TemplateText template={t('未通过原因：${t1}')} t1={reason} textStyle={styles.note} />}
      <Button
        caption={button}
        kind="outlined"
        width={150}
        style={styles.change}
        onClick={on('Change:onClick:changeToEdit:')}
      />
    </View>
  );
}

function Layout(props: ApplicationProps) {
  const { state, on } = props;
  // The form shows when there is no record yet or when the record is being edited. Otherwise the
  // review shows, and its button sends `changeToEdit`.
  const showsForm = !state.item || state.is_edit;
  const { back, forward } = steps[state.activeStep - 1];
  // The handler goes by `maxStep` but the caption by `steps`, so the two have to agree: with three
  // entries, submitting belongs to step 3.
  const onForward =
    state.activeStep === state.maxStep ? on('Submit:onClick:submitCreate:') : on('Next:onClick:nextStep:');
  // Without a chosen type the caption asks for one, but the tap reaches the store either way.
  const bar = (
    <BottomBar edge="shadow">
      {back && <Button caption={back} kind="quiet" onClick={on('Back:onClick:prevStep:')} />}
      <Button caption={state.formData.type_uuid ? forward : '请先选择店铺类型'} onClick={onForward} />
    </BottomBar>
  );
  // The bar waits for the load and makes way for the review and for an open popup. While the
  // review shows, every step is hidden but stays mounted.
  return (
    <Page
      title="商家入驻"
      {...merchantLook}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={state.ready && showsForm && !state.showPop && bar}
    >
      {/* A step that is left keeps the pictures that are on their way. */}
      {steps.map(({ Step }, index) => (
        <Activity key={index} mode={showsForm && index === state.activeStep - 1 ? 'visible' : 'hidden'}>
          <Step {...props} />
        </Activity>
      ))}
      {!showsForm && <Review {...props} />}
      <CategorySheet {...props} />
    </Page>
  );
}

const stylesFor = makeStyles((pm) => ({
  review: { alignItems: 'center', gap: pm(gap.md), paddingTop: pm(70), paddingHorizontal: pm(30) },
  note: { ...font.small(pm, colors.textMuted), textAlign: 'center' },
  change: { marginTop: pm(gap.xxl) },
}));

export default definePage({
  slug: 'app_usedcar-qorstore_apply',
  title: '商家入驻',
  workflowStoreOptionsFactory: applicationStore,
  Layout,
});
