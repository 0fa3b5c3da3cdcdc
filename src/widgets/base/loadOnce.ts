/** For what stays the same: all who ask share one request, and after a failure the next one starts another. */
export function loadOnce<Value>(request: () => Promise<Value>): () => Promise<Value> {
  let loading: Promise<Value> | undefined;
  return () =>
    (loading ??= request().catch((error) => {
      loading = undefined;
      throw error;
    }));
}
