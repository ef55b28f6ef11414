import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Chips } from '@/components/Form/Chips'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { queryTypeByTag } from '@/services/exam/banks'
import { useDispatch } from '@/store'
import { questionTypeNames, typeOption } from '../questions'

type PracticeOptionsPopupProps = { questionTag: string; onClose: () => void }

const MODES = [
  { label: '顺序练习', value: 'SEQ' },
  { label: '随机练习', value: '' },
]

export function PracticeOptionsPopup({ questionTag, onClose }: PracticeOptionsPopupProps) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const [mode, setMode] = useState('SEQ')
  const [chosenType, setType] = useState<string>()
  const { record, ...loading } = useRecord(
    questionTag,
    () => dispatch(queryTypeByTag(questionTag)),
    '题型加载失败',
  )
  const types = record?.filter((code) => questionTypeNames[code]).map(typeOption)
  const questionType = chosenType ?? types?.[0]?.value

  function start() {
    onClose()
    if (!questionType) return
    const practice = { type: 'QUESTION', uuid: mode, questionType, questionTag } as const
    navigate('Exam', { screen: 'QuestionDetail', params: practice })
  }
  return (
    <Sheet label={questionTag} onClose={onClose}>
      <SheetBar title={questionTag} onClose={onClose} />
      <View style={styles.content}>
        <Text style={styles.label}>练习方式</Text>
        <Chips
          role="radio"
          options={MODES}
          isChosen={({ value }) => value === mode}
          onPress={({ value }) => setMode(String(value))}
        />
        <Text style={styles.label}>题型选择</Text>
        {types ? (
          <Chips
            role="radio"
            options={types}
            isChosen={({ value }) => value === questionType}
            onPress={({ value }) => setType(String(value))}
          />
        ) : (
          <Notice isSmall {...loading} />
        )}
        {types?.length === 0 && <Text style={styles.none}>无</Text>}
        <Button type="primary" label="开始练习" disabled={!types} onPress={start} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20, paddingTop: 0 },
  label: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  none: { ...theme.text.normal, color: theme.slate },
})
