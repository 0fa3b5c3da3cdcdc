/*
 * Builds a settings page from a list of cards, where each row edits one field of the member's
 * configuration. A row reads its value from the store's memberConfig and sends a change back
 * through updateMemberConfig, so the rows keep no state of their own. Loading, failure and retry
 * are passed on to Page.
 */
import { definePage } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import { ToggleSwitch } from '../../widgets/ToggleSwitch';
import { Menu, MenuRow, Page } from '../common/views';
import { look } from './look';
import { memberConfigStore, type ConfigField, type MemberConfigProps } from './memberConfig.store';
import { OptionSelector, type Option } from './OptionSelector';

interface Row {
  caption: string;
  /**
   * Also the React key of the row, and for the first row that of its card, so a field may stand
   * only once in a card and head only one card.
   */
  field: ConfigField;
  /** A row without them is a switch. */
  choices?: Option<string>[];
}

interface RowCard {
  rows: Row[];
  /** The card is left out while this switch is off. */
  needs?: ConfigField;
}

function ConfigRow({ row, state, on, t }: MemberConfigProps & { row: Row }) {
  const { caption, field, choices } = row;
  const value = state.memberConfig?.data[field];
  // The field travels as event data and the control adds the new value; the store reads them as
  // event.context.eventData and event.data.
  const change = on('ConfigRow:input:updateMemberConfig:', { eventData: field });
  if (!choices) {
    return (
      <MenuRow caption={caption}>
        <ToggleSwitch value={value} activeBgColor={colors.skyBlue} onChange={change} />
      </MenuRow>
    );
  }

  // Only the picker gets labels translated here. The row below is given the label as declared, and
  // none at all if the stored value matches no choice.
  const range = choices.map((choice) => ({ ...choice, label: t(choice.label) }));
  return (
    <OptionSelector range={range} value={value} onChange={change}>
      <MenuRow caption={caption} value={choices.find((choice) => choice.value === value)?.label} hasArrow />
    </OptionSelector>
  );
}

/** A page whose rows each show and save one field of the member's configuration. */
export function defineConfigPage({ slug, title, cards }: { slug: string; title: string; cards: RowCard[] }) {
  function ConfigScreen(props: MemberConfigProps) {
    // Until a record is loaded, a card with needs stays out. Later it comes or goes with the tap
    // on its switch, since the store shows a change before it is saved.
    const { memberConfig, isReady, hasFailed } = props.state;
    return (
      <Page title={title} {...look} isReady={isReady} hasFailed={hasFailed} onRetry={props.on('Page:onRetry:retry:')}>
        {cards
          .filter(({ needs }) => !needs || memberConfig?.data[needs])
          .map(({ rows }) => (
            <Menu key={rows[0].field}>
              {rows.map((row) => (
                <ConfigRow key={row.field} row={row} {...props} />
              ))}
            </Menu>
          ))}
      </Page>
    );
  }

  return definePage({ slug, title, workflowStoreOptionsFactory: memberConfigStore, Layout: ConfigScreen });
}
