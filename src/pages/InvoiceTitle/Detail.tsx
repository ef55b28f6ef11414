/*
 * Shows the data of one invoice title. The route's params choose between two views: a ready
 * `detailInfo` is displayed as it is, while an `id` leads to `OwnTitle`, which loads the record
 * and adds buttons to edit and delete it. Both views draw the data with `TitleInfo`.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { agreeToDelete } from '@/components/agreeToDelete'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import type { InvoiceTitleScreens, ScreenProps } from '@/routes/routes'
import { deleteTitle, getTitleDetail, type InvoiceTitleRecord } from '@/services/user'
import { useDispatch } from '@/store'

/**
 * The params come in two shapes, told apart by the presence of the key `detailInfo`, not by its
 * value.
 */
type DetailProps = ScreenProps<InvoiceTitleScreens, 'Detail'>

/** Shows one of the user's invoice titles, or that of an order, which can't be changed. */
export const Detail = ({ route: { params }, navigation }: DetailProps) =>
  'detailInfo' in params ? (
    <TitleInfo title={params.detailInfo} />
  ) : (
    <OwnTitle id={params.id} onEdit={() => navigation.navigate('TitleEdit', { id: params.id })} />
  )

/**
 * Loads the title by its `id` and owns the deletion. Editing is left to the caller through
 * `onEdit`.
 */
function OwnTitle({ id, onEdit }: { id: string; onEdit: () => void }) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  // What remains beside the record describes the loading, and is passed to `Notice` while there is
  // no title to show.
  const { record: title, ...loading } = useRecord(
    id,
    () => dispatch(getTitleDetail(id)),
    '发票抬头加载失败',
  )
  // The order matters: if the deletion fails, the toast and `goBack` are skipped and the user
  // stays on the title.
  const { submit, isBusy } = useSubmit(async () => {
    await dispatch(deleteTitle(id))
    toast.show('删除成功!')
    goBack()
  }, '删除失败')

  // Nothing is deleted unless the user agrees in the dialog first.
  async function remove() {
    if (await agreeToDelete()) submit()
  }

  // Past this point `title` is known to exist, which `TitleInfo` and the buttons rely on.
  if (!title) return <Notice {...loading} gone="发票抬头不存在" />
  return (
    <>
      <TitleInfo title={title} />
      <SubmitBar label="修改" submit={onEdit} isDisabled={isBusy}>
        <Button
          label="删除"
          loading={isBusy}
          disabled={isBusy}
          style={styles.button}
          labelStyle={styles.remove}
          onPress={remove}
        />
      </SubmitBar>
    </>
  )
}

/**
 * Accepts a partial record, because the title of an order may lack fields. Empty ones are shown as
 * 无, apart from the name.
 */
const TitleInfo = ({ title }: { title: Partial<InvoiceTitleRecord> }) => (
  <ScrollView>
    <Card style={styles.card}>
      <InfoRow label="发票抬头" value={title.invoiceTitle} />
      <InfoRow label="税号" value={title.taxNo || '无'} />
      <InfoRow label="单位地址" value={title.address || '无'} />
      <InfoRow label="单位电话" value={title.cell || '无'} />
      <InfoRow label="开户行" value={title.bank || '无'} />
      <InfoRow label="开户账户" value={title.cardNo || '无'} />
    </Card>
  </ScrollView>
)

const styles = StyleSheet.create({
  card: { gap: 12, margin: 20 },
  button: { flex: 1 },
  remove: { color: theme.dangerColor },
})
