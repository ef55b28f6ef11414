import type { ReactElement } from 'react'

export type RefreshControlProps = {
  refreshing: boolean
  onRefresh: () => void
  /** The list. It renders itself as a child of its refresh control. */
  children?: ReactElement
}
