import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { onceAtATime, pageLoad } from '../common/behaviours';
import { handleChange } from './handleChange';
import { recognise } from './recognise';
import { loadMember, verificationState, verify, type VerificationState } from './verification';

const initialState: VerificationState = {
  ...verificationState,
  formData: { companyname: '', creditno: '', legalperson: '', business_license_image: 'specimen/business.svg' },
};

const recognisedAs = { companyname: 'unit_name', creditno: 'creditno', legalperson: 'legal_person' };

type Context = StoreContext<VerificationState>;

export const businessStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pageLoad<VerificationState, 'loadMember'>(vyk, {
      flag: 'ready',
      load: ({ dispatch }) => dispatch('loadMember'),
    }),
    loadMember: loadMember(vyk),
    handleChange,

    uploadImage: onceAtATime(async ({ commitAt }: Context, { data: picture }: { data: string }) => {
      const found = await recognise(vyk, {
        method: 'qorbaidu_ocr.business_license',
        picture,
        fallback: '操作错误(action84)',
      });
      if (!found) return;
      // A picture that was picked meanwhile has not been read: the one that the fields come from shows.
      commitAt('state.formData.business_license_image', picture);
      for (const [field, name] of Object.entries(recognisedAs))
        if (found[name]) commitAt(`state.formData.${field}`, found[name]);
    }),

    identify: onceAtATime((context: Context) =>
      verify(vyk, context, 'qorbaidu_ocr.businesslicense_verification_detailed', {
        verifynum: context.state.formData.creditno,
      }),
    ),
  });

export type BusinessProps = PageProps<typeof businessStore>;
