import type { FormApi } from 'final-form'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Form, type Mistakes } from '@/components/Form/Form'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { Sheet, SheetBar, SheetFields } from '@/components/Modal/Sheet'
import { SubmitBar } from '@/components/SubmitBar'
import { useSubmit } from '@/hooks/useSubmit'
import type { Answers } from '@/services/formRecord'

type SheetFormProps<Values> = {
  title: string
  values: Values
  check: (values: Values) => Mistakes
  onSave: (values: Values, earlierAttempt: EarlierAttempt<Values>) => unknown
  failureText: string
  /** Only for a record that the server has. */
  onDelete?: () => Promise<unknown>
  onClose: () => void
  children: ReactNode
}

/** A sheet with a form for a small record. */
export function SheetForm<Values extends object>(props: SheetFormProps<Values>) {
  const { title, values, check, onSave, failureText, onDelete, onClose, children } = props
  // An earlier save may end while the sheet is open, and change `values`. The form then shows the new ones.
  const form = useDraftForm(values as Answers) as unknown as FormApi<Values>
  const deletion = useSubmit(async () => onDelete?.(), '删除失败')
  return (
    <Sheet isForm label={title} onClose={onClose}>
      <SheetBar title={title} onClose={onClose} />
      <Form<Values> form={form} check={check} onSubmit={onSave} failureText={failureText}>
        {({ submit, isBusy }) => (
          <>
            <SheetFields>{children}</SheetFields>
            <SubmitBar label="保存" submit={submit} isBusy={isBusy} isDisabled={deletion.isBusy}>
              {onDelete && (
                <Button
                  label="删除"
                  loading={deletion.isBusy}
                  disabled={deletion.isBusy || isBusy}
                  style={styles.button}
                  onPress={() => void deletion.submit()}
                />
              )}
            </SubmitBar>
          </>
        )}
      </Form>
    </Sheet>
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
