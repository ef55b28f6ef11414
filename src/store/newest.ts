/**
 * Of all records of a kind a slice holds one: the one that was asked for last, by its newest answer.
 * Whoever went from one meeting to the next never finds the first one there, however late it comes.
 */
export function createNewest() {
  const lines = new Map<string, { record: unknown; answered: number }>()
  let last = 0

  /** Notes a question. Where a kind has only one record, nothing names it. */
  return function ask(kind: string, record: unknown) {
    last += 1
    const turn = last
    const known = lines.get(kind)
    const isAnother = known?.record !== record
    const line = known && !isAnother ? known : { record, answered: 0 }
    lines.set(kind, line)

    /** Whether an outcome still matters when it is there. After a failure an older answer does. */
    function counts({ hasFailed = false } = {}): boolean {
      if (lines.get(kind) !== line || turn < line.answered) return false
      if (!hasFailed) line.answered = turn
      return true
    }
    return { isAnother, counts }
  }
}
