import { z } from 'zod';

const line = z
  .string()
  .max(200, '填写的内容过长')
  .nullish()
  .transform((text) => text ?? '');

/** A title's eight fields. Whatever else a form carries is dropped. */
export const titleSchema = z.object({
  type: z.enum(['person', 'unit'], '请选择抬头类型'),
  name: z.string('请填写名称').trim().min(1, '请填写名称').max(200, '填写的内容过长'),
  code: line,
  address: line,
  mobile: line,
  bank: line,
  account: line,
  email: line,
});

export type TitleFields = z.output<typeof titleSchema>;

/** A title as orders and invoices keep it. One that was typed has no identity. */
export interface TitleCopy {
  id: number | null;
  uuid: string | null;
  data: TitleFields;
}

export const copyOfTitle = ({ id, uuid, data }: TitleCopy): TitleCopy => ({ id, uuid, data: titleSchema.parse(data) });
