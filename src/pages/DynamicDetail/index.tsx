import { useEffect, useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { Notice } from '@/components/Notice'
import { PdfDocument } from '@/components/PdfDocument'
import { SafeHtml } from '@/components/SafeHtml'
import { theme } from '@/components/theme'
import { VideoPlayer } from '@/components/VideoPlayer'
import { kindOfFile } from '@/hooks/useOpenFile'
import { useRecord } from '@/hooks/useRecord'
import type { RootScreens, ScreenProps } from '@/routes/routes'
import { articleContent, getScienceDetail } from '@/services/science'
import { useDispatch } from '@/store'
import { StarButton } from './StarButton'
import { useOpenAttachment } from './useOpenAttachment'

/** One article: its video, its files and its text. */
export default function DynamicDetail({
  route,
  navigation,
}: ScreenProps<RootScreens, 'DynamicDetail'>) {
  const { id, hasOpened } = route.params
  const dispatch = useDispatch()
  const [isFullScreen, setFullScreen] = useState(false)

  const {
    record: article,
    change,
    ...loading
  } = useRecord(id, () => dispatch(getScienceDetail(id)), '文章加载失败')
  const { html, videoUrl, files, onlyFile } = articleContent(article)
  const isPdf = kindOfFile(onlyFile?.url) === 'PDF'
  const openFile = useOpenAttachment(article?.title)

  useLayoutEffect(() => {
    if (!article) return
    navigation.setOptions({
      title: article.title ?? '',
      headerShown: !isFullScreen,
      headerRight: () => <StarButton id={id} article={article} onChange={change} />,
    })
  }, [navigation, id, article, change, isFullScreen])

  useEffect(() => {
    if (!onlyFile || isPdf || hasOpened) return
    // A browser may open the file in place of this page. Going back must not open it again.
    navigation.setParams({ hasOpened: true })
    openFile(onlyFile)
  }, [onlyFile, isPdf, hasOpened, navigation, openFile])

  if (!article) return <Notice {...loading} gone="文章不存在" />
  // Shown inside this page, so that the address of the page still leads to the article.
  if (onlyFile?.url && isPdf) return <PdfDocument url={onlyFile.url} />
  return (
    <ScrollView style={styles.page} scrollEnabled={!isFullScreen}>
      <VideoPlayer
        videoUrl={videoUrl}
        title={article.title}
        hasSeekbar
        playing={false}
        fullScreen={isFullScreen}
        onFullScreen={setFullScreen}
      />
      <View style={[styles.content, isFullScreen && styles.hidden]}>
        {files.map((file, index) => (
          <Button
            // biome-ignore lint/suspicious/noArrayIndexKey: a file may be there twice
            key={index}
            label={file.name ?? '查看文件'}
            style={styles.file}
            labelStyle={styles.fileLabel}
            onPress={() => openFile(file)}
          />
        ))}
        <SafeHtml html={html} />
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  content: { gap: 15, paddingVertical: 15, paddingHorizontal: 20 },
  hidden: { display: 'none' },
  file: { borderColor: theme.primaryColor },
  fileLabel: { ...theme.text.large, color: theme.primaryColor },
})
