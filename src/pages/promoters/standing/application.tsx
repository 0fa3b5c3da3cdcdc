/*
 * Lets a user who has not applied yet fill in the application and send it. `StandingPage` shows
 * these children only in the standing 未申请, and deals with loading, guests and other standings
 * itself. The form writes its values to `formData`, which the button's `submitApply` checks and
 * sends. When the standing changes after the reload, the form gives way to a notice.
 */
import { definePage } from '../../../runtime/definePage';
import { colors, gap, makeStyles } from '../../../runtime/looks';
import { OrderForm } from '../../../widgets/form/OrderForm';
import { Button, Card } from '../../common/views';
import { NoteCard } from '../NoteCard';
import { applicationStore, formOf, type ApplicationProps } from './application.store';
import { StandingPage } from './StandingPage';

function Application({ state, on, t, pm }: ApplicationProps) {
  // Null leaves just the button, and the application then goes out with whatever `formData` holds,
  // at first an empty object.
  const form = formOf(state.settings);
  // All styles but `submit` are spread into `OrderForm` as props, so their keys must be that
  // widget's prop names. A style for anything else has to be taken out here too.
  const { submit, ...rowStyles } = stylesFor(pm);
  return (
    <StandingPage state={state} on={on} title="分销申请" shownWhen="未申请">
      <NoteCard title="申请说明" text="在下面申请分销之后，等待管理员通过审核之后即可成为分销员。" />
      <Card>
        {form && (
          <OrderForm
            form={form}
            value={state.formData}
            placeholder={t('请输入')}
            bgColor={colors.disabled}
            activeBgColor={colors.skyBlue}
            fillColor={colors.blue}
            imageWidth={13}
            imageHeight={13}
            gapWidth={10}
            {...rowStyles}
            onChange={on('VykappCloud7:input::formData')}
          />
        )}
        <Button
          caption="申请成为分销员"
          width={180}
          height={36}
          style={submit}
          onClick={on('View150:onClick:submitApply:')}
        />
      </Card>
    </StandingPage>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpsp_apply',
  title: '分销申请',
  workflowStoreOptionsFactory: applicationStore,
  Layout: Application,
});

/**
 * The 40 shared by the label, value and input keeps the parts of a row at one height, so they
 * should change together.
 */
const stylesFor = makeStyles((pm) => ({
  containerStyle: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: pm(0.5),
    borderBottomColor: colors.pageGrey,
  },
  labelStyle: { width: pm(80) },
  valueStyle: { flex: 1 },
  labelTextStyle: { fontSize: pm(12), lineHeight: pm(40) },
  valueTextStyle: { fontSize: pm(12), lineHeight: pm(40) },
  valueInputStyle: { height: pm(40), fontSize: pm(12), color: colors.textStrong },
  choiceContainerStyle: { flexDirection: 'row', alignItems: 'center' },
  choiceTextStyle: { fontSize: pm(12), lineHeight: pm(24) },
  submit: { alignSelf: 'center', marginVertical: pm(gap.xl) },
}));
