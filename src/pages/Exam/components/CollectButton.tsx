/*
 * Adds or removes a question's bookmark and remembers the result for as long as the screen lives.
 * The screen owns one collection and hands it to each button, which reads the current bookmark
 * from it and reports changes back.
 */
import { useState } from 'react'
import { IconButton } from '@/components/IconButton'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { addQuestionCollect, delQuestionErrorOrCollect } from '@/services/exam/collected'
import { useDispatch } from '@/store'
import type { QuestionItem } from '../questions'

/** The bookmarks that the user has added or removed on this screen. The questions still have the old ones. */
export function useCollection(onChange?: () => void) {
  // A removed bookmark stays here as a key with the value undefined. That is why find tests with
  // `in`: a plain fallback would bring the old collectId back.
  const [changes, setChanges] = useState<{ [questionId: string]: string | undefined }>({})
  return {
    /** The id of the question's bookmark, if it has one. */
    find: ({ id, collectId }: QuestionItem) => (id in changes ? changes[id] : collectId),
    change(id: string, collectId?: string) {
      setChanges((known) => ({ ...known, [id]: collectId }))
      onChange?.()
    },
  }
}

type CollectButtonProps = {
  question: QuestionItem
  collection: ReturnType<typeof useCollection>
}

export function CollectButton({ question, collection }: CollectButtonProps) {
  const { id } = question
  const dispatch = useDispatch()
  const collectId = collection.find(question)

  const { submit } = useSubmit(
    async () => {
      // The change is recorded after the request has succeeded, so a failed one leaves the star as
      // it was.
      if (collectId) {
        await dispatch(delQuestionErrorOrCollect(collectId))
        collection.change(id)
      } else collection.change(id, await dispatch(addQuestionCollect(id)))
    },
    collectId ? '取消失败' : '收藏失败',
  )
  return (
    <IconButton
      icon={collectId ? 'starFilled' : 'star'}
      label="收藏"
      aria-pressed={!!collectId}
      color={collectId ? theme.warnColor : theme.slate}
      onPress={() => void submit()}
    />
  )
}
