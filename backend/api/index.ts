/*
 * Merges the groups of endpoints into the one table that `callEndpoint` searches after the
 * content's own; if two groups shared a path, the later would win.
 */
import { ccode } from './ccode.ts';
import { ctransitem } from './ctransitem.ts';
import { darur } from './darur.ts';
import type { Endpoints } from './endpoint.ts';
import { login } from './login.ts';
import { pagetemplate } from './pagetemplate.ts';
import { ptools } from './ptools.ts';
import { siteuser } from './siteuser.ts';
import { uploads } from './uploads.ts';

export const endpoints: Endpoints = {
  ...darur,
  ...ccode,
  ...ctransitem,
  ...uploads,
  ...ptools,
  ...pagetemplate,
  ...siteuser,
  ...login,
};
