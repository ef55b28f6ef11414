/*
 * Collects the conditions for the study time search: course group, department, name and date
 * range. The options of both pickers are loaded when the form appears, while the fields keep their
 * values in `Form`. On submit, `findMistake` compares the dates, and the values go to `onSubmit`,
 * whose promise stands for the whole search.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { useManager } from '@/hooks/useManager'
import { useRecord } from '@/hooks/useRecord'
import { courseGroup } from '@/services/course/reports'
import type { StudyTimeQuery } from '@/services/course/types'
import { getAllDepartSubset } from '@/services/plan/plans'
import { useDispatch, useSelector } from '@/store'
import { DateRangeField } from './DateRangeField'

export function Filter({ onSubmit }: { onSubmit: (filter: StudyTimeQuery) => Promise<void> }) {
  const dispatch = useDispatch()
  const { record: manager } = useManager()
  const ownBranch = useSelector(({ auth }) => auth.userInfo.branch)
  // Only a manager gets a branch here. While the manager record is loading, or for other users, it
  // is undefined.
  const branch = manager?.isManager === 'Y' ? ownBranch : undefined

  const { record: groups = [] } = useRecord('groups', () => dispatch(courseGroup()))
  // The branch is the key of this record, so the departments belong to the branch they were loaded
  // for. Without a branch, no request is sent and the picker offers only `ALL`.
  const { record: branches = [] } = useRecord(
    branch,
    async () => (branch ? dispatch(getAllDepartSubset(branch)) : []),
    '查询科室出错',
  )
  const groupOptions = groups.map(({ groupName, id }) => ({ label: groupName, value: id }))

  return (
    <Form initialValues={thisYear()} check={findMistake} onSubmit={onSubmit} failureText="查询失败">
      {({ submit, isBusy }) => (
        <Card style={styles.card}>
          <View style={styles.row}>
            <FormField
              name="groupId"
              component={SinglePicker}
              label="课程分组"
              dict={[ALL, ...groupOptions]}
              style={styles.half}
            />
            <FormField
              name="branch"
              component={SinglePicker}
              label="科室"
              dict={[ALL, ...branches]}
              style={styles.half}
            />
          </View>
          <FormField name="param" component={Input} label="姓名" />
          <DateRangeField />
          <Button
            type="primary"
            label="查询"
            loading={isBusy}
            disabled={isBusy}
            onPress={() => void submit()}
          />
        </Card>
      )}
    </Form>
  )
}

/**
 * Stands before the loaded options, so each picker has an entry even while its request runs or
 * after it has failed. It is declared below `Filter`, which works because it is read only during
 * rendering.
 */
const ALL = { label: '全部', value: '' }

/**
 * A function, so that the dates are taken when it is called and not when the module loads. Dayjs
 * leaves the digits in `YYYY-01-01` as they are: on 17 May 2024, the range is 2024-01-01 to
 * 2024-05-17.
 */
const thisYear = (): StudyTimeQuery => ({
  groupId: '',
  branch: '',
  param: '',
  startDate: dayjs().format('YYYY-01-01'),
  endDate: dayjs().format('YYYY-MM-DD'),
})

/** Dates in the format YYYY-MM-DD can be compared as texts. */
const findMistake = ({ startDate = '', endDate = '' }: StudyTimeQuery) =>
  startDate > endDate ? { startDate: '开始时间不能大于结束时间' } : undefined

/**
 * The negative top margin pulls the card up over the coloured band that the page draws above it.
 * The band is 80 high, so a margin of -76 leaves about 4 of it above the card. Change the two
 * together.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginTop: -76, marginHorizontal: 20, marginBottom: 16, paddingHorizontal: 12 },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1, minWidth: 0 },
})
