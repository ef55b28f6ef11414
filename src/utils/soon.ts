const PATIENCE = 3000

/** For what a page opens without, too: the answer, or what stands in for it after three seconds. */
export function soon<Value>(answer: Promise<Value>, otherwise: Value): Promise<Value> {
  let timer: ReturnType<typeof setTimeout>
  const patience = new Promise<Value>((resolve) => {
    timer = setTimeout(() => resolve(otherwise), PATIENCE)
  })
  return Promise.race([answer.catch(() => otherwise), patience]).finally(() => clearTimeout(timer))
}
