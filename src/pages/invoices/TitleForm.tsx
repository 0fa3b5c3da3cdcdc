/*
 * Draws the form of an invoice title: a line of chips for its type, then a labelled input for each
 * row that the type has. It holds no values of its own; they come from title, and changes leave
 * through the handlers that bindType and bindField make. Choosing another type therefore changes
 * the rows once the new title comes in.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcInput, ZorbelcText, type InputEvent } from '../../runtime/views';
import type { TitleData } from '../common/invoices/title';
import { Card, Chip, Divider } from '../common/views';
import { piaochoices, titleRows, type TitleField, type TitleType } from './titleFields';

interface TitleFormProps {
  title: TitleData;
  /** The rows that a person has; a unit has them all. */
  personFields: readonly TitleField[];
  /**
   * Called during rendering, once for each chip, so it must only return a handler and change
   * nothing itself; the same goes for bindField.
   */
  bindType: (type: TitleType) => () => void;
  bindField: (field: TitleField) => (event: InputEvent) => void;
}

export function TitleForm({ title, personFields, bindType, bindField }: TitleFormProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Any type but unit is limited to personFields. The order is that of titleRows, whatever the
  // order of personFields, and a row left out here keeps its value in title.
  const rows = titleRows.filter(({ field }) => title.type === 'unit' || personFields.includes(field));
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <ZorbelcText style={styles.caption}>{t('抬头类型')}</ZorbelcText>
        {piaochoices.map(({ id, name }) => (
          <Chip key={id} caption={name} role="radio" isChosen={id === title.type} onClick={bindType(id)} />
        ))}
      </View>
      {rows.map(({ field, caption, placeholder, type }) => (
        <Fragment key={field}>
          <Divider room={0} />
          <View style={styles.row}>
            <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
            <View style={styles.control}>
              <ZorbelcInput
                type={type}
                value={title[field] ?? ''}
                placeholder={t(placeholder)}
                style={styles.input}
                onChange={bindField(field)}
              />
            </View>
          </View>
        </Fragment>
      ))}
    </Card>
  );
}

/**
 * The card drops its vertical padding because the rows bring their own height: the input's 44
 * equals the row's minimum, so rows with chips and rows with inputs line up.
 */
const stylesFor = makeStyles((pm) => ({
  card: { paddingVertical: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), minHeight: pm(44) },
  caption: { ...font.small(pm, colors.textSecondary), width: pm(65) },
  control: { flex: 1 },
  input: { height: pm(44), padding: 0, fontSize: pm(12), color: colors.text },
}));
