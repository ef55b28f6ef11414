/*
 * Puts the planning page together and holds its two pieces of state: the shown days and the open
 * panel. The Calendar sets `days`, from which the plan, the editor, publishing and last week are
 * all derived. Selecting a cell in the grid activates it in `editor` and opens the menus; the
 * panels then change cells through `editor`, which writes them with `plan.change`. Readers get the
 * same grid without a select handler, so no cell becomes active and no panel opens for them.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AboveKeyboard } from '@/components/AboveKeyboard'
import { BottomNotice } from '@/components/BottomNotice'
import { Calendar } from '@/components/Calendar'
import { getWeekDays } from '@/components/Calendar/weeks'
import { DashedLine } from '@/components/DashedLine'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { TipInfo } from '@/components/TipInfo'
import { theme } from '@/components/theme'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { useSelector } from '@/store'
import { useMissing } from '../useMissing'
import { useShiftTypes } from '../useShiftTypes'
import { MenusPopup } from './MenusPopup'
import { PlanHeader } from './PlanHeader'
import { PublishIcon } from './PublishIcon'
import { useActiveCell } from './useActiveCell'
import { useLastWeek } from './useLastWeek'
import { usePublishing } from './usePublishing'
import { useUnsavedWarning } from './useUnsavedWarning'
import { useWeekPlan } from './useWeekPlan'
import { WeekScheduleGrid } from './WeekScheduleGrid'
import { WorkGroupPopup } from './WorkGroupPopup'

/** The department's week: its head nurses plan it, everybody else reads it. */
export function CreateSchedule({ navigation }: ScreenProps<ScheduleScreens, 'CreateSchedule'>) {
  const { ask } = useDialog()
  const isAdmin = useSelector(({ schedule }) => !!schedule.isAdmin)
  const missingRights = useMissing('rights')
  const firstDay = useSelector(({ schedule }) => schedule.scheduleSetDetail.firstDayOfCycle)
  // The initialiser runs on the first render only. After that, `days` changes only when the
  // Calendar reports another week.
  const [days, setDays] = useState(() => getWeekDays(firstDay))
  // One value for both panels, so opening one replaces the other. It isn't reset when the active
  // cell runs past the last nurse: `isPlanning` hides the panel then, and the next selected cell
  // sets the menus again.
  const [panel, setPanel] = useState<'MENUS_POPUP' | 'GROUP_POPUP'>()
  const title = isAdmin ? '排班发起' : '全科排班'
  // Only editors need the shift types: readers aren't told when they fail to load.
  const types = useShiftTypes(isAdmin ? '班种查询失败' : undefined)

  const plan = useWeekPlan(days)
  const { week, rows } = plan
  // These hooks build on each other: the editor needs the plan's rows and `change`, and publishing
  // needs the editor's `storeNote`.
  const editor = useActiveCell(plan, days)
  // `publish` calls `storeNote` before it publishes. Without that, a note whose field is still
  // focused would be missing from the published week.
  const publishing = usePublishing(plan, days, editor.storeNote)
  /** False until a cell is selected, and after the last cell of the last nurse has been filled. */
  const isPlanning = editor.rowIndex >= 0

  const lastWeek = useLastWeek(days)
  useUnsavedWarning(plan, editor.storeNote)
  useEffect(() => navigation.setOptions({ title }), [navigation, title])

  const showMenus = () => setPanel('MENUS_POPUP')
  const showGroups = () => setPanel('GROUP_POPUP')
  const close = () => setPanel(undefined)
  // `rows` change with each shift that the user picks. A stable callback keeps the buttons from re-rendering.
  const clear = useStableCallback(async () => {
    // A declined question leaves the plan untouched.
    if (!(await ask(CLEAR))) return
    // Gives each nurse an entry with an empty cell for each day that has shifts. With shifts on
    // days 0 and 3, that is `{ [days[0]]: [], [days[3]]: [] }`. Days that are empty already are
    // left out, so a nurse without shifts gets an empty object.
    const emptied = rows.map(({ userId, types }) => [
      userId,
      Object.fromEntries(days.filter((_, day) => types[day]?.length).map((day) => [day, []])),
    ])
    // All nurses go into a single change. The editor's own changes pass no options, unlike this
    // one.
    plan.change(Object.fromEntries(emptied), { saveNow: false })
  })

  // A week counts as published only with both an id and the status 'Y', and as a draft only with
  // 'N', so a week that hasn't loaded is neither. Without rows the notice replaces the grid, and
  // `rowIndex` is -1, which hides the panels too.
  return (
    <AboveKeyboard style={styles.page}>
      <PlanHeader
        title={title}
        isAdmin={isAdmin}
        isPublished={!!week?.id && week.postStatus === 'Y'}
        publishing={publishing}
      />
      <Calendar
        mode="week"
        firstDayOfCycle={firstDay}
        onWeekChange={setDays}
        calendarLeftRender={() => (
          <PublishIcon
            isShown={isAdmin}
            isDraft={week?.postStatus === 'N'}
            isDisabled={!publishing.canPublish}
            onPress={publishing.publish}
          />
        )}
      />
      <DashedLine />
      {plan.isUnsaved && (
        <TipInfo
          danger
          enableScroll={false}
          msg="有改动尚未保存"
          btnText="保存"
          onPress={plan.retry}
          style={styles.unsaved}
        />
      )}
      {rows.length ? (
        <WeekScheduleGrid
          rows={rows}
          lastWeek={lastWeek.rows}
          editor={editor}
          isReadOnly={!isAdmin}
          onSelect={showMenus}
        />
      ) : (
        <View style={styles.notice}>
          <Notice {...plan.loading} gone="这一周没有可以显示的排班" />
        </View>
      )}
      {!!rows.length && missingRights && <BottomNotice {...missingRights} />}
      {isPlanning && panel === 'MENUS_POPUP' && (
        <MenusPopup
          editor={editor}
          types={types}
          isShowLastWeek={lastWeek.isShown}
          onToggleShowLastWeek={lastWeek.toggle}
          onShowGroup={showGroups}
          onDelete={clear}
          onClose={close}
        />
      )}
      {isPlanning && panel === 'GROUP_POPUP' && (
        <WorkGroupPopup onSetGroup={editor.fill} onClose={close} />
      )}
    </AboveKeyboard>
  )
}

/**
 * `as const` keeps `type` as the literal 'warn' instead of widening it to string. The constant may
 * stand below the component because it is read only when `clear` runs, after the module has been
 * evaluated.
 */
const CLEAR = { type: 'warn', title: '提示', info: '确定清空本周排班？' } as const

const styles = StyleSheet.create({
  // If the keyboard leaves too little room, the top of the page is cut off, not the panel.
  page: { justifyContent: 'flex-end', backgroundColor: theme.white },
  unsaved: { width: '100%', borderRadius: 0 },
  notice: { flex: 1 },
})
