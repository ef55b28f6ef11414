/**
 * Recognises late responses. A slice holds one record of a kind, such as one meeting: the record that was
 * requested last, from its newest response.
 */
export function createLatestRequests() {
  const latest = new Map<string, { record: unknown; answered: number }>()
  let last = 0

  /** Called before each request. `record` is undefined if there is only one record of this kind. */
  return function begin(kind: string, record: unknown) {
    last += 1
    const request = last
    const previous = latest.get(kind)
    const isOtherRecord = previous?.record !== record
    const current = previous && !isOtherRecord ? previous : { record, answered: 0 }
    latest.set(kind, current)

    /**
     * Called once for each response. Returns whether the slice takes it, and from then on refuses older ones.
     * After a failure, an older response still counts.
     */
    function accept({ hasFailed = false } = {}): boolean {
      if (latest.get(kind) !== current || request < current.answered) return false
      if (!hasFailed) current.answered = request
      return true
    }
    return { isOtherRecord, accept }
  }
}
