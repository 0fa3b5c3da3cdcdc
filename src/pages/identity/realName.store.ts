import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { onceAtATime, passesChecks } from '../common/behaviours';
import { handleChange, textOf } from './handleChange';
import { verificationLoad, verificationState, verify, type VerificationState } from './verification';

const SHORT_TEXT = /^[^]{1,254}$/;

export const fields = {
  name: { label: '姓名', form: SHORT_TEXT },
  mobile: { label: '手机号', form: /^1\d{10}$/ },
  idNum: { label: '身份证号', form: /^\d{17}[0-9xX]$/ },
  cardNo: { label: '银行卡号', form: SHORT_TEXT },
};

type Field = keyof typeof fields;

/** Each kind of check, named as its method: its rows from the top, and the order in which they are checked. */
const kinds: Record<string, { rows: Field[]; checks: Field[] } | undefined> = {
  mobile_idcard: { rows: ['mobile', 'idNum'], checks: ['idNum', 'mobile'] },
  mobile_name: { rows: ['name', 'mobile'], checks: ['name', 'mobile'] },
  idcard_three: { rows: ['name', 'mobile', 'idNum'], checks: ['name', 'idNum', 'mobile'] },
  bank_three: { rows: ['name', 'idNum', 'cardNo'], checks: ['name', 'idNum', 'cardNo'] },
  bank_four: { rows: ['name', 'mobile', 'idNum', 'cardNo'], checks: ['name', 'idNum', 'cardNo', 'mobile'] },
};

type Config = { data?: { pnvs_type?: string } } | null;

interface RealNameState extends VerificationState {
  config: Config;
}

const initialState: RealNameState = {
  ...verificationState,
  config: null,
  formData: { name: '', mobile: '', idNum: '', cardNo: '' },
};

export const kindOf = ({ config }: RealNameState) => kinds[config?.data?.pnvs_type ?? ''];

export const realNameStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...verificationLoad<RealNameState>(vyk, async ({ commit }) =>
      commit('setState', { 'state.config': await vyk.app.run<Config>('qorbaidu_qorconf.get', {}) }),
    ),
    handleChange,

    identify: onceAtATime(async (context: StoreContext<RealNameState>) => {
      const { formData, config } = context.state;
      const checked = kindOf(context.state)?.checks;
      if (!checked) return;
      const isSound = passesChecks(
        vyk,
        checked.map((field) => [fields[field].form.test(textOf(formData[field])), `请输入${fields[field].label}`]),
      );
      const sent = Object.fromEntries(checked.map((field) => [field, formData[field]]));
      if (isSound) await verify(vyk, context, `qorbaidu_pnvs.${config?.data?.pnvs_type}`, sent);
    }),
  });

export type RealNameProps = PageProps<typeof realNameStore>;
