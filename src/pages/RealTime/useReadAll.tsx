import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { TextButton } from '@/components/TextButton'
import { toast } from '@/components/Toast/toasts'
import { useSubmit } from '@/hooks/useSubmit'

/** Lets the header mark as read what the tab in view shows. */
export function useReadAll(markRead: () => Promise<unknown>, done: string, refresh: () => void) {
  const navigation = useNavigation()
  const { submit } = useSubmit(async () => {
    await markRead()
    toast.show(done)
    refresh()
  }, '全部读取失败')

  useFocusEffect(
    useCallback(() => {
      const headerRight = () => <TextButton type="primary" text="全部已读" onPress={submit} />
      navigation.getParent()?.setOptions({ headerRight })
    }, [navigation, submit]),
  )
}
