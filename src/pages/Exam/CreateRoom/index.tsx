import dayjs from 'dayjs'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { FormPage } from '@/components/Form/schema/FormPage'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { useRecord } from '@/hooks/useRecord'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { addOnce } from '@/services/addOnce'
import {
  type BattleRoomRecord,
  createBattleRoom,
  getBattleRoomQuestionTags,
  getMyCreatedRooms,
} from '@/services/battleRoom'
import { useDispatch } from '@/store'
import { findMistakes, type RoomValues } from './findMistakes'
import { TimeFields } from './TimeFields'
import { TypeField } from './TypeField'

/** Creates a battle: a quiz against other users. */
export function CreateRoom({ navigation }: ScreenProps<ExamScreens, 'CreateRoom'>) {
  const dispatch = useDispatch()
  const form = useDraftForm({}, 'battle_room')
  const { record: banks, find } = useRecord(
    'banks',
    () => dispatch(getBattleRoomQuestionTags()),
    '题库加载失败',
  )

  async function findBanks() {
    const found = await find()
    if (!found.length) toast.show('暂无题库可选')
    return found.length > 0
  }

  async function create(values: RoomValues, { mayHaveArrived }: EarlierAttempt) {
    const { roomName = '', questionTag = '', questionType = '' } = values
    const { startTime = '', endTime = '' } = values
    const room = createBattleRoom({
      roomName,
      maxMembers: Number(values.maxMembers),
      questionTag,
      questionType,
      questionCount: Number(values.questionCount),
      timeLimit: Number(values.timeLimit),
      assessmentCycle: 'CUSTOM',
      startTime,
      endTime,
    })
    const isSame = (made: BattleRoomRecord) =>
      made.roomName === roomName && dayjs(made.startTime).isSame(startTime, 'minute')
    await dispatch(addOnce(room, { mayHaveArrived, list: getMyCreatedRooms, isSame }))
    toast.show('创建成功！')
    navigation.popTo('BattleRoom')
  }

  if (!form) return null
  return (
    <Form form={form} check={findMistakes} onSubmit={create} failureText="创建失败">
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            <FormField
              name="roomName"
              component={Input}
              label="房间名称"
              required
              placeholder="请输入"
            />
            <FormField
              name="maxMembers"
              component={Input}
              label="参与人数"
              required
              placeholder="请输入"
              keyboardType="numeric"
            />
            <FormField
              name="questionTag"
              component={SinglePicker}
              label="选择题库"
              required
              placeholder="请选择"
              pickerTitle="选择题库"
              dict={banks?.map((name) => ({ label: name, value: name }))}
              beforeOpen={findBanks}
              onChange={() => form.change('questionType', undefined)}
            />
            <TypeField />
            <FormField
              name="questionCount"
              component={Input}
              label="题目数量"
              required
              placeholder="请输入"
              keyboardType="numeric"
            />
            <FormField
              name="timeLimit"
              component={SinglePicker}
              label="选择答题时长限制"
              required
              placeholder="请选择"
              pickerTitle="选择答题时长"
              dict={TIME_LIMITS}
            />
            <TimeFields />
          </FormPage>
          <SubmitBar label="创建" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

const TIME_LIMITS = [30, 60, 90, 120].map((value) => ({ label: `${value}分钟`, value }))
