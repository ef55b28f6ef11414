/*
 * Shows the outcome of one paper above a bar of buttons. The record comes from useResult, and
 * until it arrives a Notice built from the hook's other fields takes the place of the whole upper
 * part. The bar stays outside that choice, so the user can leave while loading or after a failure.
 * The buttons for another attempt need the paper's id from the record and therefore appear only
 * once it is there. From the sheet of numbers, a press opens the detail screen at that question.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Notice } from '@/components/Notice'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { useSelector } from '@/store'
import { AnswerSheetGrid } from '../components/AnswerSheetGrid'
import { Counts } from '../components/Counts'
import { useLeave } from '../useLeave'
import { useResult } from '../useResult'
import { Score } from './Score'

export function Result({ route, navigation }: ScreenProps<ExamScreens, 'Result'>) {
  // The type decides what is offered: QUESTION has no score, MOCK can be tried again, and REAL
  // gets a new QR code only if startType is 'examinerScan' and a name was passed.
  const { id, type, showScore, meetId, name, startType } = route.params
  const { headimgurl, userName } = useSelector(({ auth }) => auth.userInfo)
  const { record: result, ...loading } = useResult(route.params)
  const leave = useLeave(route.params)
  // Two ids are in play. The route's id goes to leave as the answerId, while this one identifies
  // the paper and is what ExamDetail and Qrcode receive as their id. Mixing them up would open the
  // wrong record. It is undefined until the result has loaded.
  const paperId = result?.paperId

  return (
    <>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        {result ? (
          <>
            <Photo src={headimgurl} icon="user" style={styles.photo} />
            <Text style={styles.name}>{userName || '--'}</Text>
            {type !== 'QUESTION' && <Score result={result} />}
            <Counts
              counts={[
                { label: '总答题', count: result.totalCount },
                { label: '答对', count: result.rightCount, color: '#30B33D' },
                { label: '答错', count: result.errorCount, color: theme.red },
              ]}
            />
            {showScore === 'Y' && (
              <View style={styles.sheet}>
                <Text style={styles.title}>答题详情：</Text>
                <AnswerSheetGrid
                  list={result.questions}
                  onPress={(index) =>
                    navigation.navigate('ResultDetail', { id, meetId, type, index })
                  }
                />
              </View>
            )}
          </>
        ) : (
          <Notice {...loading} />
        )}
      </ScrollView>
      <BottomBar>
        <Button
          label="离开考场"
          style={styles.button}
          onPress={() => leave({ examId: paperId, answerId: id })}
        />
        {type === 'MOCK' && paperId && (
          <Button
            type="primary"
            label="再试一次"
            style={styles.button}
            onPress={() => navigation.navigate('ExamDetail', { id: paperId, type })}
          />
        )}
        {type === 'REAL' && startType === 'examinerScan' && name && paperId && (
          <Button
            type="primary"
            label="重新考试"
            style={styles.button}
            onPress={() =>
              navigation.replace('Qrcode', { id: paperId, name, scanType: 'R', type, startType })
            }
          />
        )}
      </BottomBar>
    </>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  content: { alignItems: 'center', gap: 16, padding: 20 },
  photo: { width: 80, height: 80, borderRadius: 40 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  sheet: { alignSelf: 'stretch', gap: 12 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  button: { flex: 1 },
})
