import { defineRules, hideMobile, siteuserTable } from '../../records/index.ts';
import { promoterCaption } from './promoter.ts';

/** What a promoter is told of the users below them. */
export const subUserRules = defineRules(siteuserTable, {
  derived: (account, { sees }) =>
    sees('pshop_state')
      ? { _display_pshop_state: promoterCaption(account), _hide_mobile: hideMobile(account.data.mobile ?? '') }
      : {},
});
