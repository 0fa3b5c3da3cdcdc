import { ccode } from './ccode.ts';
import { ctransitem } from './ctransitem.ts';
import { darur } from './darur.ts';
import type { Endpoints } from './endpoint.ts';
import { uploads } from './uploads.ts';

export const endpoints: Endpoints = { ...darur, ...ccode, ...ctransitem, ...uploads };
