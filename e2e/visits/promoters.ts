/*
 * Opens the promoter pages, all as one promoter from the backend's own samples.
 */
import { samplePromoters } from '../../backend/features/promoters/sample.ts';
import type { Visits } from '../visit.ts';

/**
 * Shared by every entry below, as none of them needs parameters; changing the account here changes
 * all of them.
 */
const promoter = { as: samplePromoters.running };

export default {
  'app_usedcar-qorpsp_pshop': promoter,
  'app_usedcar-qorpsp_share': promoter,
  'app_usedcar-qorpsp_shareb': promoter,
  'app_usedcar-qorpsp_order': promoter,
  'app_usedcar-qorpsp_user': promoter,
  'app_usedcar-qorpsp_userb': promoter,
  'app_usedcar-qorpsp_withdraw': promoter,
  'app_usedcar-qorpsp_withdrawlist': promoter,
} satisfies Visits;
