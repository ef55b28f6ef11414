import type { ReactElement } from 'react'

export type RefreshControlProps = {
  refreshing: boolean
  onRefresh: () => void
  /** The list, which puts itself in here. */
  children?: ReactElement
}
