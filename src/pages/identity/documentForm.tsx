/*
 * Draws the form of a document from its kind: a card with the pictures of both sides, then a card
 * with one control for each of the kind's rows. Values come from formData and go back as bound
 * events, whose eventData names the field or the side that the store's action is to change.
 * documentForm joins title, store and screen into the part of a page definition that the document
 * pages spread into theirs.
 */
import { View } from 'react-native';
import type { Translate } from '../../net/translations';
import { colors, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcInput } from '../../runtime/views';
import { DateField } from '../../widgets/DateField';
import { FieldRow } from '../../widgets/FieldRow';
import { Card, Page, useFieldLook } from '../common/views';
import { documentFormStore, type DocumentFormProps, type DocumentKind } from './documentForm.store';
import { DocumentPicture } from './DocumentPicture';
import { textOf } from './handleChange';

/** A text has one translation, and "所有人" is also the "everyone" of the privacy settings. */
const captionOf = (label: string, t: Translate) => t(label === '所有人' && t(label) !== label ? '车主' : label);

function Screen({ kind, state, on, t, pm }: DocumentFormProps & { kind: DocumentKind }) {
  const styles = stylesFor(pm);
  // Later keys win, so the label and value styles from here replace those that the shared look may
  // bring.
  const look = { ...useFieldLook(), labelStyle: styles.label, valueInputStyle: styles.value };
  return (
    <Page title={kind.title}>
      <Card title="证件图片" titleGap={gap.md}>
        <View style={styles.sides}>
          <DocumentPicture
            picture={state.front_image}
            size="half"
            label="上传正面"
            onPick={on('UploadContainer1:pick:handlePick:', { eventData: 'front_image' })}
            onUpload={on('UploadContainer1:input:uploadImage:front_image', { eventData: 'front_image' })}
          />
          <DocumentPicture
            picture={state.back_image}
            size="half"
            label="上传背面"
            onPick={on('UploadContainer2:pick:handlePick:', { eventData: 'back_image' })}
            onUpload={on('UploadContainer2:input:uploadImage:back_image', { eventData: 'back_image' })}
          />
        </View>
      </Card>
      <Card title="个人信息" titleGap={0}>
        {kind.rows.map(([field, label, control], index) => {
          const isLast = index === kind.rows.length - 1;
          // The last row loses its border and is pulled down by a negative margin. Its style
          // stands second in the array so that it overrides the shared one; for other rows the
          // entry is false, which React Native skips.
          const row = { ...look, containerStyle: [look.containerStyle, isLast && styles.lastRow] };
          // A recognition can add null, objects or numbers to formData. textOf turns 7 into "7"
          // and whatever is neither text nor number into an empty text, so the controls get a
          // string in each case.
          const value = textOf(state.formData[field]);
          const onChange = on('NativeInput1:onChange:handleChange:', { eventData: field });
          // handleChange reads detail.value. The input's own event is passed on as it is, but the
          // date field hands over a bare date, which has to be wrapped in that shape first.
          return control === 'date' ? (
            <DateField
              key={field}
              {...row}
              label={t(label)}
              placeholder={t(`选择${label}`)}
              start="1930-01-01"
              end="2030-01-01"
              value={value}
              onChange={(date) => onChange({ detail: { value: date } })}
            />
          ) : (
            <FieldRow key={field} {...row} label={captionOf(label, t)}>
              <ZorbelcInput
                type="text"
                value={value}
                placeholder={t(`请输入${label}`)}
                accessibilityLabel={t(label)}
                placeholderTextColor={colors.textMuted}
                style={styles.input}
                onChange={onChange}
              />
            </FieldRow>
          );
        })}
      </Card>
    </Page>
  );
}

/** The title, the store and the screen of a form that fills itself from the two sides of a document. */
export const documentForm = (kind: DocumentKind) => ({
  title: kind.title,
  workflowStoreOptionsFactory: documentFormStore(kind),
  // The kind is bound here, after the spread, so that one Screen serves each document and no page
  // prop can replace it.
  Layout: (props: DocumentFormProps) => <Screen {...props} kind={kind} />,
});

const stylesFor = makeStyles((pm) => ({
  sides: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { width: pm(80) },
  lastRow: { borderBottomWidth: 0, marginBottom: -pm(gap.sm) },
  value: { fontSize: pm(12) },
  input: { height: pm(44), fontSize: pm(12), color: colors.text },
}));
