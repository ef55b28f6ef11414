import { useState } from 'react'

/**
 * Opens and closes a sheet that sends a request. A late response can't close a sheet that the user has
 * opened since: each `close` only closes the sheet that it was passed to.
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
    close: () => setOpened((latest) => (latest === opened ? undefined : latest)),
  }
}
