import { definePage } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import { ToggleSwitch } from '../../widgets/ToggleSwitch';
import { Menu, MenuRow, Page } from '../common/views';
import { look } from './look';
import { memberConfigStore, type ConfigField, type MemberConfigProps } from './memberConfig.store';
import { OptionSelector, type Option } from './OptionSelector';

interface Row {
  caption: string;
  field: ConfigField;
  /** Shown until the record is there. */
  placeholder: string | boolean;
  /** A row without them is a switch. */
  choices?: Option<string>[];
}

interface RowCard {
  rows: Row[];
  /** The card is left out while this switch is off. */
  needs?: ConfigField;
}

function ConfigRow({ row, state, on, t }: MemberConfigProps & { row: Row }) {
  const { caption, field, placeholder, choices } = row;
  const value = state.memberConfig ? state.memberConfig.data[field] : placeholder;
  const change = on('ConfigRow:input:updateMemberConfig:', { eventData: field });
  if (!choices) {
    return (
      <MenuRow caption={caption}>
        <ToggleSwitch value={value} activeBgColor={colors.skyBlue} onChange={change} />
      </MenuRow>
    );
  }

  const face = <MenuRow caption={caption} value={choices.find((choice) => choice.value === value)?.label} hasArrow />;
  if (!state.memberConfig) return face;
  const range = choices.map((choice) => ({ ...choice, label: t(choice.label) }));
  return (
    <OptionSelector range={range} value={value} onChange={change}>
      {face}
    </OptionSelector>
  );
}

/** A page whose rows each show and save one field of the member's configuration. */
export function defineConfigPage({ slug, title, cards }: { slug: string; title: string; cards: RowCard[] }) {
  function ConfigScreen(props: MemberConfigProps) {
    const config = props.state.memberConfig?.data;
    return (
      <Page title={title} {...look}>
        {cards
          .filter(({ needs }) => !needs || !config || config[needs])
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
