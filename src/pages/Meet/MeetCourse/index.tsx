/*
 * Lists courses in sections by letter, with a column of letters at the right edge that scrolls to
 * a section. Each section reports its vertical position when it is laid out, and a press on its
 * letter reads that position back. The scroll view and the positions live in refs, because they
 * are needed when a letter is pressed and not while drawing.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { GradientBackground } from '@/components/GradientBackground'
import { Header } from '@/components/Header'
import { HeadRightSearch } from '@/components/Search/HeadRightSearch'
import { CoupeTabs } from '@/components/Tabs'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { MeetCourseItem } from './MeetCourseItem'

/** The number of courses under each letter. */
const sections = { A: 8, B: 2, C: 2 }
type Letter = keyof typeof sections
/**
 * `Object.keys` is typed as `string[]`, hence the cast. It keeps the order of the literal, so the
 * sections and the column of letters both run A, B, C.
 */
const letters = Object.keys(sections) as Letter[]

/** A draft of the design, with sample data. No other screen opens it yet. */
export function MeetCourse() {
  // Holds a `value` from `TABS`, so 1 starts with the first tab.
  const [tab, setTab] = useState(1)
  const list = useRef<ScrollView>(null)
  // The y of each section within the scrolled content, which is what `scrollTo` expects. A letter
  // has no entry until its section has been laid out.
  const places = useRef<Partial<Record<Letter, number>>>({})
  return (
    <View style={styles.page}>
      <Header title="课程列表" rightRender={() => <HeadRightSearch />} />
      <GradientBackground style={styles.head}>
        <Text style={styles.title}>会议课程</Text>
      </GradientBackground>
      <CoupeTabs tabs={TABS} currentTab={tab} changeTab={setTab} />
      <ScrollView ref={list} showsVerticalScrollIndicator={false}>
        {letters.map((letter) => (
          <View
            key={letter}
            onLayout={({ nativeEvent }) => {
              // React Native calls this again when the section's layout changes, so the position
              // is kept up to date. Writing to the ref causes no further render.
              places.current[letter] = nativeEvent.layout.y
            }}
          >
            <Text style={styles.mark}>{letter}</Text>
            {Array.from({ length: sections[letter] }, (_, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: all are the same
              <MeetCourseItem key={i} />
            ))}
          </View>
        ))}
      </ScrollView>
      <View style={styles.letters}>
        {letters.map((letter) => (
          <Touch
            key={letter}
            onPress={() => list.current?.scrollTo({ y: places.current[letter], animated: true })}
          >
            <Text style={styles.letter}>{letter}</Text>
          </Touch>
        ))}
      </View>
    </View>
  )
}

const TABS = [
  { label: '专科培训', value: 1 },
  { label: '继续教育', value: 2 },
]

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { paddingTop: 64, paddingBottom: 20, paddingHorizontal: 30 },
  title: { ...theme.text.huge, color: theme.white, fontWeight: 'bold' },
  mark: {
    ...theme.text.tiny,
    width: 18,
    marginTop: 15,
    marginLeft: 30,
    borderRadius: 9,
    backgroundColor: '#007A80',
    color: theme.white,
    textAlign: 'center',
    overflow: 'hidden',
  },
  letters: { position: 'absolute', top: '50%', right: 4, gap: 24 },
  letter: { ...theme.text.small, color: theme.slate, fontWeight: 'bold' },
})
