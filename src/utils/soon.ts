/** For what a page opens without, too: the answer, or what stands in for it once her `patience` ends. */
export function soon<Value>(
  answer: Promise<Value>,
  otherwise: Value,
  patience = 3000,
): Promise<Value> {
  let timer: ReturnType<typeof setTimeout>
  const end = new Promise<Value>((resolve) => {
    timer = setTimeout(() => resolve(otherwise), patience)
  })
  return Promise.race([answer.catch(() => otherwise), end]).finally(() => clearTimeout(timer))
}
