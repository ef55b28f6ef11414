import { useLayoutEffect } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { Notice } from '@/components/Notice'
import { SafeHtml } from '@/components/SafeHtml'
import { showSharePopup } from '@/components/SharePopup'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { useSharedPage } from '@/hooks/useSharedPage'
import type { RecruitScreens, ScreenProps } from '@/routes/routes'
import { getPositionDetail, isOpen, tagsOf } from '@/services/recruit'
import { useDispatch } from '@/store'
import { Actions } from './Actions'
import { Header } from './Header'
import { appShare, webShare } from './shared'

export function PositionDetail({
  route,
  navigation,
}: ScreenProps<RecruitScreens, 'PositionDetail'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const {
    record: position,
    change,
    ...loading
  } = useRecord(id, () => dispatch(getPositionDetail(id)), '岗位加载失败')
  useSharedPage(webShare(position))

  useLayoutEffect(() => {
    if (!position) return
    const share = () => showSharePopup(() => appShare(position))
    navigation.setOptions({
      headerRight: () => <IconButton icon="share" label="分享" onPress={share} />,
    })
  }, [navigation, position])

  if (!position) return <Notice {...loading} gone="岗位不存在" />
  return (
    <>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Header position={position} />
        <Text role="heading" style={styles.heading}>
          职位详情
        </Text>
        <View style={styles.tags}>
          {[position.education, position.positionType, ...tagsOf(position)].map((text, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an employer may write a tag twice
            <Tag key={index} text={text} />
          ))}
        </View>
        <SafeHtml html={position.positionInfo || '无'} />
      </ScrollView>
      {isOpen(position) && <Actions position={position} onChange={change} />}
    </>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  content: { gap: 12, paddingVertical: 16, paddingHorizontal: 20 },
  heading: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
})
