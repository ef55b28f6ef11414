/*
 * Decides whether a sponsor item is played or read, and shows it in a sheet that can be closed.
 * `isVideo` is the shared test for this: the play icon on a booth tile and the muting of the
 * page's main player follow it too, so a change here reaches them as well.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { SafeHtml } from '@/components/SafeHtml'
import { Video } from '@/components/Video'
import type { AdvertItem } from '@/services/live/webcasts'

/**
 * An item of type VIDEO without an address counts as text and falls back to its HTML content.
 */
export const isVideo = (item?: AdvertItem) => item?.resourceType === 'VIDEO' && !!item.videoUrl

type AdvertDetailProps = { item: AdvertItem; onClose: () => void }

/** A sponsor's video or text, in a sheet over the lower half of the page. */
export function AdvertDetail({ item, onClose }: AdvertDetailProps) {
  const { resourceTitle, videoUrl = '', resourceContent = '' } = item
  // At a window height of 800 the body is 340 high and the video 280.
  const { height } = useWindowDimensions()
  return (
    <Sheet label={resourceTitle} onClose={onClose}>
      <SheetBar title={resourceTitle} onClose={onClose} />
      <View style={{ height: height / 2 - 60 }}>
        {isVideo(item) ? (
          <Video source={{ uri: videoUrl }} title={resourceTitle} height={height / 2 - 120} />
        ) : (
          <ScrollView contentContainerStyle={styles.text}>
            <SafeHtml html={resourceContent} />
          </ScrollView>
        )}
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({ text: { paddingHorizontal: 20, paddingBottom: 20 } })
