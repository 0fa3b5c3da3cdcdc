import { z } from 'zod';

/** A line of a form that must be filled in; `message` also answers one that is too long. */
export const requiredText = (message: string) => z.string(message).min(1, message).max(254, message);
