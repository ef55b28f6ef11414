/** A file that the user has chosen to send. */
export type PickedFile = {
  uri: string
  type: string
  /** Photos may have none. */
  name?: string
  /** In bytes, where the system tells it. */
  size?: number
}

/** One way to a file; without a `label` it is the only one. */
export type FileSource = {
  label?: string
  /**
   * Resolves with nothing when the user turns back. `explain` is called with true as long as the
   * system asks for a permission.
   */
  pick: (explain: (isAsking: boolean) => void) => Promise<PickedFile | undefined>
}

/** The kinds of files that are wanted: pictures, also films, or any document. */
export type Wanted = { films: boolean; documents: boolean; accept?: string }
