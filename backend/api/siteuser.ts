/*
 * Answers with the caller's account, or with an empty object for a guest, so that object is never
 * missing.
 */
import type { Endpoints } from './endpoint.ts';

export const siteuser: Endpoints = {
  'get/siteuser_web/get_siteuser_info_or_blank': (_kwargs, { caller }) => ({
    status: 'success',
    object: caller.siteuser ?? {},
  }),
};
