import { usePageLogin } from '@/hooks/usePageLogin'
import { useRecord } from '@/hooks/useRecord'
import { getDynamicFormById } from '@/services/common'
import type { MeetThemeForm } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { parseJson } from '@/utils/json'

/** How the organiser wants the page of a meeting to look, if she has said so. */
export function useTheme(themeFormId?: string): MeetThemeForm | undefined {
  const dispatch = useDispatch()
  const withLogin = usePageLogin()

  async function load(): Promise<MeetThemeForm | undefined> {
    if (!themeFormId) return undefined
    const record = await dispatch(getDynamicFormById(themeFormId, withLogin))
    if (record && !record.formBody) throw { msg: '会议主题获取失败！' }
    const { templateConfig, ...theme } = parseJson<MeetThemeForm>(record?.formBody, {})
    // An empty text stands for no layout.
    return { ...theme, templateConfig: templateConfig || undefined }
  }
  return useRecord(themeFormId, load, '获取会议主题失败！').record
}
