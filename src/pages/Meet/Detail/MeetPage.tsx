import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native'
import { Header } from '@/components/Header'
import { HeaderShade } from '@/components/Header/HeaderShade'
import type { MeetInfo } from '@/services/meet/types'

type MeetPageProps = ViewProps & {
  meeting: MeetInfo
  /** At the end of the header. */
  aside?: ReactNode
  /** Lies behind the content, and doesn't scroll. */
  background?: ReactNode
}

/** How far the user scrolls until the header is completely white, in points. */
const FADE = 5

/** The content begins at the top of the page, behind a transparent header. Scrolling makes the header white. */
export function MeetPage({ meeting, aside, background, style, children }: MeetPageProps) {
  const [opacity, setOpacity] = useState(0)
  return (
    <View style={[styles.page, style]}>
      {background}
      <Header
        title={opacity ? meeting.meetName : ''}
        bgColor={opacity ? `rgba(255, 255, 255, ${opacity})` : 'transparent'}
        rightRender={() => aside}
      />
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          setOpacity(Math.min(Math.max(nativeEvent.contentOffset.y / FADE, 0), 1))
        }
      >
        {children}
        <HeaderShade />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
