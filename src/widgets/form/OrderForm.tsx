/*
 * Draws a custom form as one labelled row per field and tells the page the complete answers after
 * each change. OrderForm looks up an input component by the field's type and hands it the
 * translated field, its current answer and the form's own props as the look. The input components
 * here store no answers: they call onAnswer with a value, or with a function of the newest one,
 * and OrderForm merges the result under the field's key. The page has to pass the told answers
 * back as value for the inputs to show them.
 */
import { useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { own } from '../../config/own';
import { useCtrans } from '../../net/translations';
import { toLocalTimeText } from '../../runtime/dateformat';
import { qiniu } from '../../runtime/filters';
import { gap } from '../../runtime/looks';
import { Image, ViewForItem, ZorbelcInput, ZorbelcPicker } from '../../runtime/views';
import { getDatePart, getTimePart } from '../base/dateTimeText';
import { TOUCH_HEIGHT } from '../base/touchHeight';
import { useNewestValue } from '../base/useNewestValue';
import { numberOrText } from '../base/values';
import type { WidgetEvents } from '../base/widgetEvents';
import { widgetStyles } from '../base/widgetStyles';
import { choicesToRange } from '../ChoiceSelect';
import { DateTimePickers } from '../DateTimeField';
import { FieldRow, type FieldRowProps } from '../FieldRow';
import { PickerText, type PickerStyles } from '../PickerText';
import { EntryPicker } from '../SelectField';
import { SwitchTrack } from '../ToggleSwitch';
import { ImageListInput, type ImageEntry } from '../upload/ImageListInput';
import { ZorbelcUpload } from '../upload/ZorbelcUpload';
import { CheckboxInput, toggleKey, type ChoiceLook } from './CheckboxInput';
import { translateField, type CustomForm, type CustomFormField, type CustomFormValues } from './customForm';

interface InputLook extends ChoiceLook, PickerStyles {
  /** Shown for every empty field. */
  placeholder?: string;
  bgColor?: string;
  activeBgColor?: string;
  /** Between date and time, in design pixels. */
  gapWidth?: number;
  /**
   * Goes to the pickers and PickerText, where it is passed on as valueInputStyle. The look's own
   * valueInputStyle styles the typed text instead, and its textAlign decides the side in
   * AtTextSide.
   */
  valueTextStyle?: StyleProp<TextStyle>;
}

/**
 * Answer is only an assumption about the data: OrderForm reads answers as unknown and casts them,
 * so nothing checks at run time that a stored answer fits its input.
 */
interface InputProps<Answer = unknown> {
  field: CustomFormField;
  answer?: Answer | null;
  look: InputLook;
  /** Takes the new answer, or a function that makes it from the newest one. */
  onAnswer: (answer: unknown) => void;
}

/**
 * An answer of 0 stays visible, because only null and undefined turn into the empty text. Numbers
 * pass through numberOrText, so "12" is told as the number 12, while a half-typed "12." is told as
 * text and keeps its point.
 */
const TextAnswer = ({ field, answer, look, onAnswer }: InputProps<string | number>) => {
  const { styles } = useStyles();
  const isNumber = field.type === 'number';
  return (
    <ZorbelcInput
      type={isNumber ? 'digit' : 'text'}
      value={answer ?? ''}
      placeholder={look.placeholder}
      accessibilityLabel={field.label}
      style={[styles.input, look.valueInputStyle]}
      onChange={({ detail }) => onAnswer(isNumber ? numberOrText(detail.value) : detail.value)}
    />
  );
};

/** What is no text stands at the side where the form's texts do. */
const AtTextSide = ({ look, children }: { look: InputLook; children: ReactNode }) => (
  <View style={StyleSheet.flatten(look.valueInputStyle)?.textAlign === 'right' && { alignItems: 'flex-end' }}>
    {children}
  </View>
);

/**
 * A missing answer looks the same as false, but nothing is told until the switch is toggled, so an
 * untouched field gets no key in the answers.
 */
const BoolAnswer = ({ answer, look, onAnswer }: InputProps) => (
  <AtTextSide look={look}>
    <SwitchTrack
      isOn={Boolean(answer)}
      bgColor={look.bgColor}
      activeBgColor={look.activeBgColor}
      knob={{ size: 18, top: 1 }}
      onToggle={onAnswer}
    />
  </AtTextSide>
);

/**
 * The upload's detail becomes the answer as it is, and the thumbnail is made from that same text.
 * While there is no answer the text is empty, so PickerText falls back to its own placeholder, not
 * the form's.
 */
const ImageAnswer = ({ answer, look, onAnswer }: InputProps<string>) => {
  const { styles } = useStyles();
  const { t } = useCtrans();
  return (
    <AtTextSide look={look}>
      <ZorbelcUpload accept="ImagePicker:Images" onChange={({ detail }) => onAnswer(detail)}>
        <View style={styles.row}>
          {answer ? <Image src={qiniu(answer, 'e,100,100')} style={styles.picture} /> : null}
          <PickerText
            text={answer ? t('已上传') : ''}
            placeholder={t('选择图片')}
            valueInputStyle={look.valueTextStyle}
          />
        </View>
      </ZorbelcUpload>
    </AtTextSide>
  );
};

/**
 * The answer is a list of entries, not of plain texts; ReadOnlyForm reads the value of each entry
 * from the same shape.
 */
const ImagesAnswer = ({ answer, look, onAnswer }: InputProps<ImageEntry[]>) => {
  const { t } = useCtrans();
  return (
    <AtTextSide look={look}>
      <ImageListInput
        value={answer}
        placeholder={t('选择图片')}
        valueInputStyle={look.valueTextStyle}
        onChange={onAnswer}
      />
    </AtTextSide>
  );
};

/**
 * Without choices nothing is drawn beside the label. The field arrives translated, so the names
 * are in the reader's language while the keys stay as the form defines them.
 */
const ChoiceAnswer = ({ field, answer, look, onAnswer }: InputProps) =>
  field.choices ? (
    <EntryPicker
      range={choicesToRange(field.choices)}
      value={answer}
      placeholder={look.placeholder}
      pickerStyle={look.pickerStyle}
      valueInputStyle={look.valueTextStyle}
      onPick={onAnswer}
    />
  ) : null;

/**
 * Tells a function instead of a list, so that two quick ticks build on each other: choice2 and
 * then choice1 give both keys, in the order of ticking. The look has to be spread first, since it
 * is the whole props of OrderForm and its value holds the answers of all fields; the props after
 * it replace that with this field's own.
 */
const CheckboxAnswer = ({ field, answer, look, onAnswer }: InputProps<string[]>) =>
  field.choices ? (
    <CheckboxInput
      {...look}
      choices={field.choices}
      value={answer}
      onToggle={(key) => onAnswer((keys: unknown) => toggleKey(keys, key))}
    />
  ) : null;

const DateTimeAnswer = ({ answer, look, onAnswer }: InputProps<string>) => (
  <AtTextSide look={look}>
    <DateTimePickers
      value={answer}
      gapWidth={look.gapWidth}
      placeholder={look.placeholder}
      pickerStyle={look.pickerStyle}
      valueInputStyle={look.valueTextStyle}
      onPick={onAnswer}
    />
  </AtTextSide>
);

/** A date alone, or a time alone. */
const MomentAnswer = ({ field, answer, look, onAnswer }: InputProps<string>) => {
  // Any type but time counts as a date, so another type sent here in the inputs table would open a
  // date picker.
  const mode = field.type === 'time' ? 'time' : 'date';
  // Passed as a function, so it runs once when the input mounts and the starting point doesn't
  // move between renders. It only sets where the picker opens for an empty answer; the text still
  // shows the placeholder, and the moment isn't told until it is picked.
  const [now] = useState(toLocalTimeText);
  return (
    <ZorbelcPicker
      mode={mode}
      value={answer || (mode === 'time' ? getTimePart(now) : getDatePart(now))}
      onChange={({ detail }) => onAnswer(detail.value)}
    >
      <PickerText
        text={answer ?? ''}
        placeholder={look.placeholder}
        pickerStyle={look.pickerStyle}
        valueInputStyle={look.valueTextStyle}
      />
    </ZorbelcPicker>
  );
};

/** The field's type tells what its answer is. A field of any other type shows only its label. */
const inputs: Record<string, ComponentType<InputProps<never>>> = {
  text: TextAnswer,
  textarea: TextAnswer,
  richtext: TextAnswer,
  number: TextAnswer,
  bool: BoolAnswer,
  image: ImageAnswer,
  images: ImagesAnswer,
  select: ChoiceAnswer,
  radio: ChoiceAnswer,
  checkbox: CheckboxAnswer,
  datetime: DateTimeAnswer,
  date: MomentAnswer,
  time: MomentAnswer,
};

/**
 * label and isRequired are left out because each field brings its own. The look is part of these
 * props, which lets OrderForm pass them on whole.
 */
interface OrderFormProps
  extends InputLook, Omit<FieldRowProps, 'label' | 'isRequired'>, WidgetEvents<CustomFormValues, OrderFormProps> {
  form?: CustomForm | null;
  /**
   * May hold keys that belong to no field; they are spread into each new set of answers and so
   * survive.
   */
  value?: CustomFormValues | null;
}

/** Fills in a custom form; every change tells the page all answers. */
export function OrderForm(props: OrderFormProps) {
  const { form, value, containerStyle, labelStyle, labelTextStyle, valueStyle } = props;
  const { t } = useCtrans();
  // Each change is a function of the newest answers, not of those from the last render, so changes
  // in quick succession don't undo one another. Without a value the answers start as an empty
  // object. The page also gets the props as a second argument.
  const change = useNewestValue(value ?? {}, (answers) => props.onChange?.(answers, props));
  return (
    <View>
      {form?.fields?.map((field, index) => {
        // Types come from the form's data, so one may be missing from the table. A price field,
        // for example, finds no input and shows only its label.
        const Input = own(inputs, field.type);
        // Only the label and the names of choices differ from the field; the key is copied
        // unchanged, so answers are stored alike in each language.
        const translated = translateField(field, t);
        return (
          <ViewForItem key={field.key} bagForItem={field} bagForIndex={index}>
            <FieldRow
              label={translated.label}
              isRequired={field.required}
              {...{ containerStyle, labelStyle, labelTextStyle, valueStyle }}
            >
              {Input && (
                <Input
                  field={translated}
                  answer={value?.[field.key] as never}
                  look={props}
                  onAnswer={(answer) =>
                    change((answers) => ({
                      ...answers,
                      [field.key]: typeof answer === 'function' ? answer(answers[field.key]) : answer,
                    }))
                  }
                />
              )}
            </FieldRow>
          </ViewForItem>
        );
      })}
    </View>
  );
}

const useStyles = widgetStyles((pm) => ({
  input: { minHeight: pm(TOUCH_HEIGHT), fontSize: pm(12), borderWidth: 0, padding: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: pm(18), height: pm(18), marginRight: pm(gap.xs) },
}));
