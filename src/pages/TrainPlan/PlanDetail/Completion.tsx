/*
 * Shows when a plan was completed, with what result, and its attachment, which opens at a tap. The
 * plan's detail page spreads the plan into it once the plan is finished.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { kindOfFile, useOpenFile } from '@/hooks/useOpenFile'
import type { HospitalPlan } from '@/services/plan/plans'
import { PlanSection } from './PlanSection'

/**
 * Without an attachment the section says "无" and the row below is left out. With one, the section
 * is just a heading for that row.
 */
export function Completion({ finishTime, finishInfo, finishFiles }: HospitalPlan) {
  const openFile = useOpenFile()
  // Only an image can be its own thumbnail. For other kinds `Photo` gets no source, just the file
  // icon.
  const isPhoto = kindOfFile(finishFiles) === 'Image'
  return (
    <>
      <PlanSection name="完成时间" content={finishTime} />
      <PlanSection name="完成结果" content={finishInfo} />
      <PlanSection name="其他附件" content={finishFiles ? undefined : '无'} />
      {finishFiles && (
        <Touch aria-label="查看附件" style={styles.file} onPress={() => void openFile(finishFiles)}>
          <Photo src={isPhoto ? finishFiles : undefined} icon="file" style={styles.photo} />
          <View style={styles.texts}>
            <Text style={styles.name}>附件</Text>
            <Text style={styles.time}>{finishTime}</Text>
          </View>
          <Icon name="forward" size={16} color={theme.grey} />
        </Touch>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  file: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  photo: { width: 56, height: 56, borderRadius: 8 },
  texts: { flex: 1 },
  name: { ...theme.text.normal, color: theme.black },
  time: { ...theme.text.small, color: theme.slate },
})
