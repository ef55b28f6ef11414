import type { FormApi } from 'final-form'
import type { ReactNode } from 'react'
import { Form, type Mistakes } from '../Form/Form'
import { Sheet, SheetBar, SheetFields } from '../Modal/Sheet'
import { SubmitBar } from '../SubmitBar'

type VoucherSheetProps = {
  title: string
  onClose: () => void
  children: ReactNode
}

export const VoucherSheet = ({ title, onClose, children }: VoucherSheetProps) => (
  <Sheet isForm label={title} onClose={onClose}>
    <SheetBar title={title} onClose={onClose} />
    {children}
  </Sheet>
)

type VoucherFormProps<Values> = {
  form?: FormApi<Values>
  check: (values: Values) => Mistakes | undefined
  onSubmit: (values: Values) => unknown
  children: ReactNode
}

export const VoucherForm = <Values extends object>({
  children,
  ...props
}: VoucherFormProps<Values>) => (
  <Form {...props}>
    {({ submit, isBusy }) => (
      <>
        <SheetFields>{children}</SheetFields>
        <SubmitBar label="提交" submit={submit} isBusy={isBusy} insets={{ bottom: 0 }} />
      </>
    )}
  </Form>
)
