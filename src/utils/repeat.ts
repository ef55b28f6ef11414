const SECOND = 1000

export type Repetition = {
  /** The first time is at a random moment within this many seconds, and not before one second has passed. */
  firstWithin?: number
  /** The longest time between two calls, in seconds. */
  longest?: number
  maxTimes?: number
}

/**
 * Calls `task` again and again, and waits longer each time. The moments are random, because thousands of phones
 * may wait for the same server. Returns a function that ends it.
 */
export function repeat(
  task: () => Promise<unknown>,
  { firstWithin = 5, longest = 45, maxTimes = Number.POSITIVE_INFINITY }: Repetition = {},
): () => void {
  let times = 0
  let isOver = false
  let timer: ReturnType<typeof setTimeout>

  function wait() {
    if (isOver || times >= maxTimes) return
    const latest = Math.min(firstWithin * 2 ** times, longest)
    // A message shouldn't vanish before the user can read it.
    const earliest = times ? latest / 2 : 1
    times += 1
    timer = setTimeout(run, (earliest + Math.random() * (latest - earliest)) * SECOND)
  }
  const run = () => void task().then(wait, wait)

  wait()
  return () => {
    isOver = true
    clearTimeout(timer)
  }
}
