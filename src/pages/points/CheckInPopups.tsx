/*
 * Renders the two popups of the check-in page, both driven by flags in the store. One is a sheet
 * listing the make-up plans, the other a centred box with the rules text. Closing goes back
 * through the store's hide actions, so the flags stay the single record of what is open. Choosing
 * a plan passes the whole plan on to the `append` action.
 */
import CircleX from 'lucide-react-native/icons/circle-x';
import { ScrollView, View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcModal, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Line, Sheet } from '../common/views';
import type { CheckInProps } from './checkIn.store';

/** The sheet of make-up plans, and the rules. */
export function CheckInPopups({ state, on, t, pm }: CheckInProps) {
  // Tapping a plan does not hide the sheet by itself: `append` does so in its reload step, along
  // with loading the page again. The rules text falls back to an empty one while the configuration
  // is absent, and its scroll area has a fixed height, so long rules scroll inside the box.
  const styles = stylesFor(pm);
  return (
    <>
      <Sheet
        isOpen={state.showPopupAppend}
        title="选择补签方案"
        hasCloseIcon={false}
        onClose={on('Modal1:onValueChange:handleHidePopupAppend:')}
      >
        {state.appendRules.map((plan) => (
          <ZorbelcView
            key={plan.id}
            viewStyle={styles.choice}
            hoverStyle={styles.pressed}
            onClick={on('View36:onClick:append:', { eventData: plan })}
          >
            <Line text={plan.summary} lines={2} style={font.body(pm)} />
          </ZorbelcView>
        ))}
        <ZorbelcView viewStyle={[styles.choice, styles.cancel]} onClick={on('View34:onClick:handleHidePopupAppend:')}>
          <Line text="取消补签" style={font.body(pm, colors.textMuted)} />
        </ZorbelcView>
      </Sheet>
      <ZorbelcModal
        accessibilityLabel={t('查看规则')}
        value={state.showPopupDescription}
        rootStyle={styles.centred}
        onValueChange={on('Modal2:onValueChange:handleHidePopupDescription:')}
      >
        <View style={styles.rules}>
          <Line text="查看规则" style={styles.rulesTitle} />
          <ScrollView style={{ height: pm(240) }}>
            <ZorbelcText style={font.small(pm, colors.textSecondary)}>
              {t(state.checkinConfig?.data.checkin_description ?? '')}
            </ZorbelcText>
          </ScrollView>
        </View>
        <ZorbelcView
          viewStyle={{ padding: pm(gap.xl) }}
          accessibilityLabel={t('关闭')}
          onClick={on('View47:onClick:handleHidePopupDescription:')}
        >
          <CircleX size={pm(24)} color={colors.white} strokeWidth={1.5} />
        </ZorbelcView>
      </ZorbelcModal>
    </>
  );
}

/**
 * `cancel` is applied after `choice` and overrides its thin top line with a thicker grey band,
 * setting the way out apart from the plans.
 */
const stylesFor = makeStyles((pm) => ({
  choice: { alignItems: 'center', padding: pm(gap.xl), borderTopWidth: 1, borderTopColor: colors.divider },
  pressed: { opacity: 0.7 },
  cancel: { borderTopWidth: pm(gap.xs), borderTopColor: colors.pageGrey },
  centred: { alignItems: 'center', justifyContent: 'center' },
  rules: {
    width: pm(260),
    padding: pm(gap.xl),
    gap: pm(gap.md),
    borderRadius: pm(radius.card),
    backgroundColor: colors.white,
  },
  rulesTitle: { ...font.title(pm), textAlign: 'center' },
}));
