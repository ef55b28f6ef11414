import { useLayoutEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Empty } from '@/components/Empty'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { useKnownUser } from '@/hooks/useKnownUser'
import { useRecord } from '@/hooks/useRecord'
import type { RotationScreens, ScreenProps } from '@/routes/routes'
import { getUserInfo } from '@/services/auth/account'
import { getRotationList, readRotationUnits } from '@/services/rotation'
import { useDispatch, useSelector } from '@/store'

type RotationListProps = ScreenProps<RotationScreens, 'RotationList'>

/** The rotations of the user's hospital. */
export function RotationList(props: RotationListProps) {
  const { navigation } = props
  const { isKnown, ...loading } = useKnownUser()

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <TextButton type="primary" text="申请管理" onPress={() => navigation.navigate('Record')} />
      ),
    })
  }, [navigation])

  return isKnown ? <Rotations {...props} /> : <Notice {...loading} />
}

function Rotations({ navigation }: RotationListProps) {
  const dispatch = useDispatch()
  const { userId, hospital: createBy } = useSelector(({ auth }) => auth.userInfo)
  const { record: rotations, ...loading } = useRecord(
    createBy,
    async () => {
      // If the profile is incomplete, the server says so.
      if (!userId) await dispatch(getUserInfo())
      return dispatch(getRotationList({ createBy: createBy || undefined }))
    },
    '实习轮岗加载失败',
  )

  if (!rotations) return <Notice {...loading} />
  if (!rotations.length) return <Empty />
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {rotations.map((rotation) => {
        const [unit] = readRotationUnits(rotation)
        return (
          <ListCard key={rotation.part} title={rotation.rotationalTitle}>
            <InfoRow isSmall label="活动单位" value={unit?.unitName} />
            <InfoRow
              isSmall
              label="实习时间"
              value={unit && `${unit.startDate}至${unit.endDate}`}
            />
            {rotation.isApply && (
              <Button
                size="mini"
                label="申请记录"
                style={styles.button}
                onPress={() => navigation.navigate('Record', { rotationalId: rotation.part })}
              />
            )}
          </ListCard>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  button: { alignSelf: 'flex-end' },
})
