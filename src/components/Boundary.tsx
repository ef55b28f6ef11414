import { Component, type ReactNode } from 'react'

type BoundaryProps = {
  /** Stands in the place of what broke; `retry` draws it again. */
  fallback: (retry: () => void) => ReactNode
  children: ReactNode
}

/** Keeps an error in one part from taking the rest of the app with it. */
export class Boundary extends Component<BoundaryProps, { isBroken: boolean }> {
  override state = { isBroken: false }
  static getDerivedStateFromError = () => ({ isBroken: true })

  private retry = () => this.setState({ isBroken: false })

  override render() {
    const { fallback, children } = this.props
    return this.state.isBroken ? fallback(this.retry) : children
  }
}
