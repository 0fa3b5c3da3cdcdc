/*
 * Builds the store for verifying a business. An uploaded licence picture is read by text
 * recognition, which fills in the form; the user may correct it, and identify then sends the
 * credit number to be checked. Loading the member comes first and decides when the page is ready.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { onceAtATime, pageLoad } from '../common/behaviours';
import { createPictureReader } from './pictureReader';
import { loadMemberToVerify, verificationState, verify, type VerificationState } from './verification';

/**
 * The specimen picture stands in the form until the user uploads a licence.
 */
const initialState: VerificationState = {
  ...verificationState,
  formData: { companyname: '', creditno: '', legalperson: '', business_license_image: 'specimen/business.svg' },
};

type Context = StoreContext<VerificationState>;
type Upload = BoundEvent<{ eventData: 'business_license_image' }, string>;

export const businessStore = (vyk: DarurVykProxy) => {
  // `read` is a helper for uploadImage and is kept out of the actions.
  const { read, ...actions } = createPictureReader(vyk);
  return defineStore(initialState, {
    ...pageLoad<VerificationState, 'loadMember'>(vyk, {
      flag: 'ready',
      load: ({ dispatch }) => dispatch('loadMember'),
    }),
    loadMember: loadMemberToVerify(vyk),
    ...actions,

    uploadImage: (context: Context, { context: { eventData: place }, data: picture }: Upload) =>
      read(context, place, {
        method: 'qorbaidu_ocr.business_license',
        picture,
        fallback: '操作错误(action84)',
        // Tells whether this picture is still the one in the form, since another may be uploaded
        // while it is being read.
        isShown: () => context.state.formData[place] === picture,
        // Translates the reply's names into those of the form.
        toFields: ({ unit_name, creditno, legal_person }) => ({
          companyname: unit_name,
          creditno,
          legalperson: legal_person,
        }),
      }),

    identify: onceAtATime((context: Context) =>
      verify(vyk, context, 'qorbaidu_ocr.businesslicense_verification_detailed', {
        verifynum: context.state.formData.creditno,
      }),
    ),
  });
};

export type BusinessProps = PageProps<typeof businessStore>;
