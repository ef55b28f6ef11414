/** Resolves with `fallback` if the promise rejects, or takes longer than `timeout` milliseconds. */
export function withTimeout<Value>(
  promise: Promise<Value>,
  fallback: Value,
  timeout = 3000,
): Promise<Value> {
  let timer: ReturnType<typeof setTimeout>
  const end = new Promise<Value>((resolve) => {
    timer = setTimeout(() => resolve(fallback), timeout)
  })
  return Promise.race([promise.catch(() => fallback), end]).finally(() => clearTimeout(timer))
}
