import { z } from 'zod';
import { picture } from '../records/picture.ts';

/** What the inputs of a form that the company defines as data can hold, by their fields' keys. */
export const formAnswers = z.record(
  z.string(),
  z.union([z.string(), z.number(), z.boolean(), z.null(), z.array(z.union([z.string(), picture]))]),
);
