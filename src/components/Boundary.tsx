import { Component, type ReactNode } from 'react'

type BoundaryProps = {
  /** Rendered in place of the part that failed. `retry` renders that part again. */
  fallback: (retry: () => void) => ReactNode
  children: ReactNode
}

/** Catches an error while its children render, so that the rest of the app goes on. */
export class Boundary extends Component<BoundaryProps, { isBroken: boolean }> {
  override state = { isBroken: false }
  static getDerivedStateFromError = () => ({ isBroken: true })

  private retry = () => this.setState({ isBroken: false })

  override render() {
    const { fallback, children } = this.props
    return this.state.isBroken ? fallback(this.retry) : children
  }
}
