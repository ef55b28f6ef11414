import type { ReactNode } from 'react'
import type { FormItem } from '@/services/formRecord'
import { Boundary } from '../../Boundary'
import { ReadOnlyText } from './ReadOnlyText'

export const BrokenItem = ({ label }: Pick<FormItem, 'label'>) => (
  <ReadOnlyText label={label} text="此项设置有误，无需填写" />
)

type ItemBoundaryProps = Pick<FormItem, 'label'> & { children: ReactNode }

/** If an item crashes because it was set up wrongly on the server, the rest of the form still works. */
export const ItemBoundary = ({ label, children }: ItemBoundaryProps) => (
  <Boundary fallback={() => <BrokenItem label={label} />}>{children}</Boundary>
)
