/*
 * Builds a staff page that edits or creates one record, from a kind that lists its rows.
 * `adminForm` pairs the store made for that kind with a layout that closes over the same kind, so
 * state and fields follow one description. The screen waits for `formData`: until it is set, the
 * title is empty, the page is not ready and no save bar is drawn. Taps and retries go back to the
 * store through `on`.
 */
import Undo from 'lucide-react-native/icons/undo-2';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { TOUCH_HEIGHT } from '../../../widgets/base/touchHeight';
import { BottomBar, Button, Card, Page } from '../../common/views';
import { adminFormStore, type AdminFormProps } from './adminForm.store';
import { FormField } from './FormField';
import type { FormKind } from './formKind';

/**
 * An `item` in the state means an existing record. With the word 会员 and an item of id 7, the title
 * is the translation of 编辑会员 followed by ": 7". The word is joined on before the lookup, so `t`
 * gets the whole phrase as its key.
 */
function titleOf({ state: { formData, item, currentNavBarTitle: word }, t }: AdminFormProps): string {
  if (!formData) return '';
  return item ? `${t(`编辑${word}`)}: ${item.id}` : t(`新建${word}`);
}

function SaveBar({ on, t, pm }: AdminFormProps) {
  const styles = stylesFor(pm);
  const back = (
    <ZorbelcView viewStyle={styles.back} hoverStyle={styles.pressed} onClick={on('View10:onClick:back:')}>
      <Undo size={pm(20)} color={colors.textSecondary} strokeWidth={1.5} />
      <ZorbelcText style={styles.backText}>{t('返回')}</ZorbelcText>
    </ZorbelcView>
  );
  return (
    <BottomBar edge="shadow" height={45} start={back}>
      <Button caption="保存" width={100} height={32} fontSize={13} onClick={on('View9:onClick:clickSubmit:')} />
    </BottomBar>
  );
}

/**
 * Rows are keyed by label and not by field, because a kind may list a field twice: the store form
 * has both 名称 and 门店名称 on `name`. Labels must therefore differ within a kind.
 */
function AdminFormScreen(props: AdminFormProps & { kind: FormKind }) {
  const { state, on, t, pm, kind } = props;
  const styles = stylesFor(pm);
  return (
    <Page
      title={titleOf(props)}
      accent={colors.skyBlue}
      isReady={state.formData !== null}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:onLoad:')}
      bottom={state.formData && <SaveBar {...props} />}
    >
      <ZorbelcText numberOfLines={1} style={styles.caption}>
        {t('基础信息')}
      </ZorbelcText>
      <Card top={0} padding={0}>
        <View style={styles.rows}>
          {kind.rows.map((row) => (
            <FormField key={row.label} {...props} row={row} />
          ))}
        </View>
      </Card>
    </Page>
  );
}

/** The store and the screen of one of the staff's forms. With a `uuid` it edits that record, else it makes one. */
export const adminForm = (kind: FormKind) => ({
  workflowStoreOptionsFactory: adminFormStore(kind),
  Layout: (props: AdminFormProps) => <AdminFormScreen {...props} kind={kind} />,
});

/**
 * The components above read this constant while rendering, when the module has already run. A call
 * at module level above this line would throw.
 */
const stylesFor = makeStyles((pm) => ({
  caption: { ...font.caption(pm, colors.textMuted), paddingVertical: pm(gap.sm), paddingHorizontal: pm(gap.xxl) },
  // The card cuts off the line under its last row.
  rows: { marginBottom: -pm(1) },
  back: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), height: pm(TOUCH_HEIGHT - 1) },
  pressed: { opacity: 0.8 },
  backText: font.small(pm, colors.textSecondary),
}));
