import type { FunctionComponent } from 'react';
import { definePage } from '../../runtime/definePage';
import { defineStore } from '../../runtime/store';

/** A page that is only looked at: it has no state, and nothing on it answers a tap. */
export const defineShowcase = (page: { slug: string; title: string; template: number; Layout: FunctionComponent }) =>
  definePage({ ...page, workflowStoreOptionsFactory: () => defineStore({}, {}) });
