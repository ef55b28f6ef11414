import { useState } from 'react'

/**
 * A sheet that sends something. Each opening has a way out of its own: an answer that comes late
 * closes the sheet that has asked, and none that she has opened since.
 *
 *     const sheet = useSheet<LeaveType>()
 *     … onPress={() => sheet.open(type)}
 *     {sheet.content && <LeaveTypeForm type={sheet.content} onClose={sheet.close} />}
 */
export function useSheet<Content = true>() {
  const [opened, setOpened] = useState<{ content: Content }>()
  return {
    content: opened?.content,
    open: (content: Content) => setOpened({ content }),
    close: () => setOpened((now) => (now === opened ? undefined : now)),
  }
}
