import { InputError } from './inputError.ts';

/** A refusal is a result like any other: the call succeeded, the method said no. */
interface Refusal {
  status: 'error';
  message: string;
  message_type?: string;
  message_data?: unknown;
}

type Details = Omit<Refusal, 'status' | 'message'>;

export const refuse = (message: string, details: Details = {}): Refusal => ({ status: 'error', message, ...details });

export const isRefusal = (result: unknown): result is Refusal =>
  typeof result === 'object' && result !== null && 'status' in result && result.status === 'error';

/** A refusal from anywhere below a method: the method ends there, its writes are undone, and the user reads the message. */
export class Refused extends InputError {
  override name = 'Refused';
  readonly refusal: Refusal;

  constructor(message: string, details?: Details) {
    super(message);
    this.refusal = refuse(message, details);
  }
}

export const loginFirst = () => new Refused('请先登录', { message_type: 'not_login' });
export const notAllowed = () => new Refused('没有操作权限', { message_type: 'no_permission' });
export const notFound = () => new Refused('记录不存在或已被删除', { message_type: 'not_found' });
