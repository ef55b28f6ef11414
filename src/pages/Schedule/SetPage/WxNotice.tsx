/*
 * Switches the message about the next cycle on or off and sets when it is sent. Either change is
 * saved at once through `useSettings`, and both cells are disabled meanwhile.
 */
import { Notice } from '@/components/Notice'
import { alertTime } from '@/services/schedule/department'
import { PickerCell } from './PickerCell'
import { SwitchCell } from './SwitchCell'
import { useSettings } from './useSettings'

const HOURS = Array.from({ length: 24 }, (_, hour) => `${String(hour).padStart(2, '0')}:00`)
/**
 * The day's text is both label and stored value, so rewording it would keep saved times from
 * matching an option.
 */
const TIMES = [1, 2, 3].map((day) => ({
  label: `下周期开始前${day}日`,
  value: `下周期开始前${day}日`,
  children: HOURS.map((hour) => ({ label: hour, value: hour })),
}))

/** Whether and when nurses get a WeChat message about the next cycle. */
export function WxNotice() {
  const { settings, loading, save, isBusy } = useSettings()
  if (!settings) return <Notice {...loading} />

  // The time is an object with one entry, such as { "下周期开始前1日": "08:00" }. Its key and value form
  // the picker's path; an empty object falls back to [] and shows "未设置".
  const [time = []] = Object.entries(alertTime(settings))
  return (
    <>
      <SwitchCell
        title="排班微信通知"
        value={settings.alertsEnable}
        isBusy={isBusy}
        onChange={(alertsEnable) => void save({ alertsEnable })}
      />
      <PickerCell
        title="提醒时间"
        info={time.join(' ') || '未设置'}
        dict={TIMES}
        value={time}
        isBusy={isBusy}
        onChange={([day = '', hour]) =>
          void save({ alertsDateTime: JSON.stringify({ [day]: hour }) })
        }
      />
    </>
  )
}
