/**
 * Makes a queue: what it is given is done one after the other, so that nothing undoes the task before
 * it half-way.
 */
export function inTurns() {
  let last: Promise<unknown> = Promise.resolve()
  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const done = last.then(task)
    last = done.catch(() => {})
    return done
  }
}
