import { IconButton } from '@/components/IconButton'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { collectArtical, type ScienceDetail } from '@/services/science'
import { useDispatch } from '@/store'

type StarButtonProps = {
  id: string
  article: ScienceDetail
  onChange: (changed: ScienceDetail) => void
}

export function StarButton({ id, article, onChange }: StarButtonProps) {
  const dispatch = useDispatch()
  const { submit, isBusy } = useSubmit(async () => {
    const collectStatus = article.collectStatus === 'Y' ? 'N' : 'Y'
    await dispatch(collectArtical(id, collectStatus))
    onChange({ ...article, collectStatus })
  }, '操作失败')
  // Shows the new state while the request is pending. After a failure, the old one is back.
  const isStarred = (article.collectStatus === 'Y') !== isBusy

  return (
    <IconButton
      icon={isStarred ? 'starFilled' : 'star'}
      label={isStarred ? '取消收藏' : '收藏'}
      color={isStarred ? theme.warnColor : theme.black}
      onPress={submit}
    />
  )
}
