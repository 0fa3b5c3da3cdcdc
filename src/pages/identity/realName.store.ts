/*
 * Keeps the state of the real-name check, whose fields depend on a type that the configuration
 * names. Showing the page loads the configuration and the member together; kindOf then finds the
 * rows for the screen and the checks for identify. Submitting tests the fields in the order of the
 * checks and hands just those to verify, with a method name that ends in the type.
 */
import { own } from '../../config/own';
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { isFilled, isMobileNumber, granted, onceAtATime, pageLoad, passesChecks } from '../common/behaviours';
import { handleChange, textOf } from './handleChange';
import { loadMemberToVerify, verificationState, verify, type VerificationState } from './verification';

/**
 * The screen uses label and type, identify uses holds. An idNum needs 17 digits and then a digit
 * or an x of either case, so "11010519491231002x" holds and the same text without its x does not.
 */
export const fields = {
  name: { label: '姓名', type: 'text', holds: isFilled },
  mobile: { label: '手机号', type: 'number', holds: isMobileNumber },
  idNum: { label: '身份证号', type: 'idcard', holds: (text: string) => /^\d{17}[0-9xX]$/.test(text) },
  cardNo: { label: '银行卡号', type: 'number', holds: isFilled },
} as const;

type Field = keyof typeof fields;

/** Each kind of check, named as its method: its rows from the top, and the order in which they are checked. */
const kinds = {
  mobile_idcard: { rows: ['mobile', 'idNum'], checks: ['idNum', 'mobile'] },
  mobile_name: { rows: ['name', 'mobile'], checks: ['name', 'mobile'] },
  idcard_three: { rows: ['name', 'mobile', 'idNum'], checks: ['name', 'idNum', 'mobile'] },
  bank_three: { rows: ['name', 'idNum', 'cardNo'], checks: ['name', 'idNum', 'cardNo'] },
  bank_four: { rows: ['name', 'mobile', 'idNum', 'cardNo'], checks: ['name', 'idNum', 'cardNo', 'mobile'] },
} satisfies Record<string, { rows: Field[]; checks: Field[] }>;

type Config = { data?: { pnvs_type?: keyof typeof kinds } } | null;

interface RealNameState extends VerificationState {
  config: Config;
}

const initialState: RealNameState = {
  ...verificationState,
  config: null,
  formData: { name: '', mobile: '', idNum: '', cardNo: '' },
};

/**
 * Callers must expect undefined, as config is null until it has loaded: the screen then draws no
 * rows, and identify returns before it checks or sends.
 */
export const kindOf = ({ config }: RealNameState) => own(kinds, config?.data?.pnvs_type);

export const realNameStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pageLoad<RealNameState, 'loadConfig' | 'loadMember'>(vyk, {
      flag: 'ready',
      // A failing configuration does not cancel the member's load, so a verified member is still
      // sent back.
      load: ({ dispatch }) => Promise.all([dispatch('loadConfig'), dispatch('loadMember')]),
    }),
    loadMember: loadMemberToVerify(vyk),

    async loadConfig({ commit }) {
      // A refusal has to fail the load here; committed as a configuration, it would let the page
      // show a form without rows.
      commit('setState', { 'state.config': granted(await vyk.app.run<Config>('qorbaidu_qorconf.get', {})) });
    },

    handleChange,

    identify: onceAtATime(async (context: StoreContext<RealNameState>) => {
      const { formData, config } = context.state;
      const type = config?.data?.pnvs_type;
      const checked = kindOf(context.state)?.checks;
      if (!type || !checked) return;
      const isSound = passesChecks(
        vyk,
        checked.map((field) => [fields[field].holds(textOf(formData[field])), `请输入${fields[field].label}`]),
      );
      // With mobile_idcard only idNum and mobile go out, even if formData still holds a name.
      const sent = Object.fromEntries(checked.map((field) => [field, formData[field]]));
      if (isSound) await verify(vyk, context, `qorbaidu_pnvs.${type}`, sent);
    }),
  });

export type RealNameProps = PageProps<typeof realNameStore>;
