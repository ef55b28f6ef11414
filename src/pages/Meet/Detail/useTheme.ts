import { useEffect, useState } from 'react'
import { isUnanswered, refusal } from '@/api/failure'
import { usePageLogin } from '@/hooks/usePageLogin'
import { useRecord } from '@/hooks/useRecord'
import { getDynamicFormById } from '@/services/common'
import type { MeetThemeForm } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { parseJson } from '@/utils/json'

/** How long the page waits for the design, in milliseconds. A meeting without its design is better than none. */
const PATIENCE = 15_000

/** The organiser's design for the page of a meeting, if there is one. */
export function useTheme(themeFormId?: string) {
  const dispatch = useDispatch()
  const withLogin = usePageLogin()
  const [isLate, setLate] = useState(false)

  async function load(): Promise<MeetThemeForm | undefined> {
    if (!themeFormId) return undefined
    const record = await dispatch(getDynamicFormById(themeFormId, withLogin))
    if (record && !record.formBody) throw refusal('会议主题获取失败！')
    const { templateConfig, ...theme } = parseJson<MeetThemeForm>(record?.formBody, {})
    // `templateConfig` lists the tiles of the page. If it is empty, the organiser has designed none.
    return { ...theme, templateConfig: templateConfig?.length ? templateConfig : undefined }
  }
  const { record: theme, ...loading } = useRecord(themeFormId, load, '获取会议主题失败！', {
    asksOnce: isLate,
  })
  // A refused theme won't come: the page then has the default layout.
  const isAwaited = !!themeFormId && !theme && !isLate && isUnanswered(loading.failure)
  useEffect(() => {
    if (!isAwaited) return
    const timer = setTimeout(() => setLate(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [isAwaited])
  // A design that arrives later would rearrange the page while the user is reading it.
  return { theme: isLate ? undefined : theme, isAwaited, loading }
}
