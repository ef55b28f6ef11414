import { Component, type ReactNode } from 'react'
import type { FormItem } from '@/services/formRecord'
import { ReadOnlyText } from './ReadOnlyText'

export const BrokenItem = ({ label }: Pick<FormItem, 'label'>) => (
  <ReadOnlyText label={label} text="此项设置有误，无需填写" />
)

type BoundaryProps = Pick<FormItem, 'label'> & { children: ReactNode }

/** An item that the organiser has set up wrongly costs itself, not the form. */
export class ItemBoundary extends Component<BoundaryProps, { isBroken: boolean }> {
  override state = { isBroken: false }
  static getDerivedStateFromError = () => ({ isBroken: true })

  override render() {
    const { label, children } = this.props
    return this.state.isBroken ? <BrokenItem label={label} /> : children
  }
}
