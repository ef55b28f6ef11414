import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { TextButton } from '@/components/TextButton'
import { toast } from '@/components/Toast/toasts'
import { useSubmit } from '@/hooks/useSubmit'

/** Adds a button to the header that marks everything in the open tab as read. */
export function useReadAll(markRead: () => Promise<unknown>, success: string, refresh: () => void) {
  const navigation = useNavigation()
  const { submit } = useSubmit(async () => {
    await markRead()
    toast.show(success)
    refresh()
  }, '全部读取失败')

  useFocusEffect(
    useCallback(() => {
      const headerRight = () => <TextButton type="primary" text="全部已读" onPress={submit} />
      navigation.getParent()?.setOptions({ headerRight })
    }, [navigation, submit]),
  )
}
