/*
 * Shows the answers of a custom form without a way to change them. Each field becomes a row: image
 * answers become thumbnails that open the viewer, and the others become a text through
 * formatAnswer. That function returns an empty text for a missing answer, and the row then shows
 * the placeholder.
 */
import { View, type StyleProp, type TextStyle } from 'react-native';
import { useCtrans } from '../../net/translations';
import { htmlToText, priceformat, qiniu } from '../../runtime/filters';
import { colors, gap } from '../../runtime/looks';
import { previewImage } from '../../runtime/overlayRequests';
import { Image, ViewForItem, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { getDatePart, getTimePart } from '../base/dateTimeText';
import { TOUCH_HEIGHT } from '../base/touchHeight';
import type { WidgetEvents } from '../base/widgetEvents';
import { widgetStyles } from '../base/widgetStyles';
import { FieldRow, type FieldRowProps } from '../FieldRow';
import type { ImageEntry } from '../upload/ImageListInput';
import {
  namesOfChoices,
  translateField,
  type CustomForm,
  type CustomFormField,
  type CustomFormValues,
} from './customForm';

/** The text of an answer; an empty one stands for none. */
export function formatAnswer({ type, choices }: CustomFormField, answer: unknown): string {
  switch (type) {
    case 'number':
      // Zero is a real answer here and gives "0"; null, undefined and the empty text give none.
      return answer || answer === 0 ? String(answer) : '';
    case 'price':
      // The amount counts hundredths: 12345 is shown as "¥ 123.45", and 0 as "¥ 0.00".
      return answer || answer === 0 ? priceformat(answer, 'cnyint') : '';
    case 'bool':
      // Only true and false themselves count. The text "true" gives an empty text, as a missing
      // answer does.
      return answer === true ? '是' : answer === false ? '否' : '';
    case 'richtext':
      return htmlToText(answer ? String(answer) : '');
    case 'select':
    case 'radio':
      // Keys are compared strictly, and one that is not among the choices gives an empty text, not
      // the bare key.
      return (answer ? choices?.find(({ key }) => key === answer)?.name : '') || '';
    case 'checkbox':
      return namesOfChoices(choices, answer);
    case 'datetime':
      // Date and time are cut out of the stored text: "2023-01-01T00:00:00.000000" becomes
      // "2023-01-01 00:00".
      return answer ? `${getDatePart(String(answer))} ${getTimePart(String(answer))}` : '';
    default:
      // Also serves date, time and unknown types. Unlike the number case, a 0 counts as no answer
      // here.
      return answer ? String(answer) : '';
  }
}

/** Small pictures that open in the image viewer. */
function Pictures({ keys, mode }: { keys: string[]; mode: string }) {
  const { styles } = useStyles();
  const { t } = useCtrans();
  // The viewer gets all pictures without the thumbnail mode, and the tapped one is found by its
  // index. The index is also part of the React key, so the same picture may occur twice.
  const urls = keys.map((key) => qiniu(key));
  return (
    <View style={styles.pictures}>
      {keys.map((key, index) => (
        <ZorbelcView
          key={`${key}${index}`}
          style={styles.touchArea}
          accessibilityLabel={`${t('查看图片')} ${index + 1}`}
          onClick={() => previewImage({ urls, current: urls[index] })}
        >
          <Image src={qiniu(key, mode)} style={styles.picture} />
        </ZorbelcView>
      ))}
    </View>
  );
}

interface ReadOnlyFormProps extends FieldRowProps, WidgetEvents<never> {
  form?: CustomForm | null;
  formData?: CustomFormValues | null;
  /** Shown for every field without an answer. */
  placeholder?: string;
  valueInputStyle?: StyleProp<TextStyle>;
}

/** Shows a custom form with its answers. */
export function ReadOnlyForm(props: ReadOnlyFormProps) {
  const { form, formData, placeholder, valueInputStyle } = props;
  const { containerStyle, labelStyle, labelTextStyle, valueStyle } = props;
  const { styles } = useStyles();
  const { t } = useCtrans();
  const draw = (field: CustomFormField) => {
    const answer = formData?.[field.key];
    // An empty image answer falls through to the text below and so shows the placeholder.
    if (field.type === 'image' && answer) return <Pictures keys={[String(answer)]} mode="e,200,200" />;
    if (field.type === 'images' && Array.isArray(answer)) {
      // Takes the image key out of each entry, in the shape that the upload input tells.
      return <Pictures keys={answer.map(({ value }: ImageEntry) => value)} mode="e,100,100" />;
    }
    // The field is translated first, because formatAnswer returns the names of choices as it finds
    // them.
    const text = formatAnswer(translateField(field, t), answer);
    // formatAnswer has no translator, so its yes or no is translated here. Other texts must stay
    // as they are: they are the customer's own words or already translated names.
    return (
      <ZorbelcText style={[styles.text, valueInputStyle]}>
        {text ? (field.type === 'bool' ? t(text) : text) : placeholder}
      </ZorbelcText>
    );
  };
  return (
    <View>
      {form?.fields?.map((field, index) => (
        <ViewForItem key={field.key} bagForItem={field} bagForIndex={index}>
          <FieldRow label={t(field.label ?? '')} {...{ containerStyle, labelStyle, labelTextStyle, valueStyle }}>
            {draw(field)}
          </FieldRow>
        </ViewForItem>
      ))}
    </View>
  );
}

const useStyles = widgetStyles((pm) => ({
  text: { fontSize: pm(12), color: colors.text },
  pictures: { flexDirection: 'row', flexWrap: 'wrap' },
  // Larger than the picture, for thumbs.
  touchArea: { height: pm(TOUCH_HEIGHT), paddingRight: pm(gap.xs), justifyContent: 'center' },
  picture: { width: pm(18), height: pm(18) },
}));
