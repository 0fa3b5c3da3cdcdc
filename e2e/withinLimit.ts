/** What `work` answers, or an error that names it once it has taken longer than `seconds`. */
export async function withinLimit<T>(seconds: number, name: string, work: Promise<T>): Promise<T> {
  const { promise: overdue, reject } = Promise.withResolvers<never>();
  const timer = setTimeout(() => reject(new Error(`${name} has not ended within ${seconds} s`)), seconds * 1000);
  try {
    return await Promise.race([work, overdue]);
  } finally {
    clearTimeout(timer);
  }
}
