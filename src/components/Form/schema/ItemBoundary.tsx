import type { ReactNode } from 'react'
import type { FormItem } from '@/services/formRecord'
import { Boundary } from '../../Boundary'
import { ReadOnlyText } from './ReadOnlyText'

export const BrokenItem = ({ label }: Pick<FormItem, 'label'>) => (
  <ReadOnlyText label={label} text="此项设置有误，无需填写" />
)

type ItemBoundaryProps = Pick<FormItem, 'label'> & { children: ReactNode }

/** An item that the organiser has set up wrongly costs itself, not the form. */
export const ItemBoundary = ({ label, children }: ItemBoundaryProps) => (
  <Boundary fallback={() => <BrokenItem label={label} />}>{children}</Boundary>
)
