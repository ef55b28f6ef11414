/*
 * Draws a form from the `FIELDS` table, one input per entry. Submitting it shows a toast that
 * nothing is saved and goes back, while the cancel button goes back without the toast.
 */
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { FormPage } from '@/components/Form/schema/FormPage'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'

/** A sample form for a quality event. The server can't store events yet, and the user is told so. */
export function EventRecord() {
  const { goBack } = useNavigation()

  // Used as the form's submit handler, it takes no parameter, so the typed values are dropped
  // here.
  function leave() {
    toast.show('示例页面，内容不会保存')
    goBack()
  }

  return (
    <Form onSubmit={leave}>
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            {FIELDS.map((field) => (
              <FormField key={field.name} {...field} component={Input} placeholder={field.label} />
            ))}
          </FormPage>
          <SubmitBar label="保存" submit={submit} isBusy={isBusy}>
            <Button label="取消" style={styles.button} onPress={goBack} />
          </SubmitBar>
        </>
      )}
    </Form>
  )
}

/**
 * `name` is both the form's key for a field and its React key, so it must be unique in this list.
 * The label doubles as the placeholder. The table can stand below the component because it is
 * first read on a render, after the module has loaded.
 */
const FIELDS = [
  { name: 'targetId', label: '指标定义', required: true },
  { name: 'title', label: '事件标题', required: true },
  { name: 'result', label: '事件结果', required: true },
  { name: 'checkDate', label: '检查日期', required: true },
  { name: 'record', label: '详细录入' },
  { name: 'liableUser', label: '责任人', required: true },
  { name: 'reamrk', label: '备注' },
]

const styles = StyleSheet.create({ button: { flex: 1 } })
