export type PickedFile = {
  uri: string
  type: string
  /** Missing for some photos. */
  name?: string
  /** In bytes. */
  size?: number
}

/** One way to choose a file. Browsers offer only one, which needs no `label`. */
export type FileSource = {
  label?: string
  /** Resolves to undefined if the user cancels. For `explain`, see `askForPermission` in permission.ts. */
  pick: (explain: (isAsking: boolean) => void) => Promise<PickedFile | undefined>
}

/** Pictures are always accepted. The apps read the first two fields, the web build reads `accept`. */
export type WantedFiles = { videos: boolean; documents: boolean; accept?: string }
