import type { PickerOption } from '../field'

/** The chosen value of each column, from the left. */
export type WheelPath = readonly (string | number)[]

export type WheelColumn = {
  /** A column with a new key is mounted again, and starts at `index`. */
  key: string
  /** Read by screen readers. */
  label: string
  options: readonly PickerOption[]
  /** The chosen row, which is in the middle. */
  index: number
}

/** Returns the columns for a path. If a value of the path isn't available, its column chooses another one. */
export type Columns = (path: WheelPath) => WheelColumn[]

const depthOf = (options: readonly PickerOption[]): number =>
  1 + Math.max(0, ...options.map(({ children }) => (children ? depthOf(children) : 0)))

/** One column for each level of a tree; short branches leave the last ones empty. */
export function treeColumns(tree: readonly PickerOption[]): Columns {
  const depth = depthOf(tree)
  return (path) => {
    const columns: WheelColumn[] = []
    let options = tree
    let isKnown = true
    let key = ''
    for (let level = 0; level < depth; level++) {
      const found: number = isKnown ? options.findIndex(({ value }) => value === path[level]) : -1
      // If a chosen option no longer exists, the rest of the path is invalid.
      isKnown = found >= 0
      const index = Math.max(0, found)
      columns.push({ key: `${level}${key}`, label: `第${level + 1}级`, options, index })
      key += `/${options[index]?.value}`
      options = options[index]?.children ?? []
    }
    return columns
  }
}

export const pathOf = (columns: readonly WheelColumn[]): WheelPath =>
  columns.flatMap(({ options, index }) => options[index]?.value ?? [])
