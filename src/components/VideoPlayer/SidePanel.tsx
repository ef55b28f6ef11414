import { useRef } from 'react'
import { type LayoutChangeEvent, ScrollView, StyleSheet, Text } from 'react-native'
import { Icon } from '../Icon'
import { Touch } from '../Touch'
import { theme } from '../theme'
import { Slide } from '../Video/Slide'
import { useTurnedScroll } from '../Video/turned'

type Choice = {
  key: string | number
  label: string
  isChosen: boolean
  isLocked?: boolean
  onPress: () => void
}

type SidePanelProps = { title: string; width: number; visible: boolean; choices: Choice[] }

/** A list to choose from, over the right side of the picture. */
export function SidePanel({ title, width, visible, choices }: SidePanelProps) {
  const list = useRef<ScrollView>(null)
  const scrolling = useTurnedScroll(list)
  const bringIntoView = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    list.current?.scrollTo({ y: layout.y - layout.height, animated: false })

  return (
    <Slide isShown={visible} from={{ x: width }} style={[styles.panel, { width }]}>
      <Text style={styles.title}>{title}</Text>
      <ScrollView ref={list} contentContainerStyle={styles.list} {...scrolling}>
        {choices.map(({ key, label, isChosen, isLocked = false, onPress }) => (
          <Touch
            key={key}
            role="radio"
            aria-checked={isChosen}
            aria-label={isLocked ? `${label}，未解锁` : label}
            disabled={isLocked}
            onPress={onPress}
            onLayout={isChosen ? bringIntoView : undefined}
            style={[styles.choice, isChosen && styles.chosen]}
          >
            <Text
              numberOfLines={1}
              style={[styles.label, isChosen && styles.chosenLabel, isLocked && styles.lockedLabel]}
            >
              {label}
            </Text>
            {isLocked && <Icon name="lock" color={GREY} />}
          </Touch>
        ))}
      </ScrollView>
    </Slide>
  )
}

const GREY = '#9B9B9B'

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  title: { ...theme.text.normal, paddingVertical: 12, color: GREY },
  list: { gap: 6, paddingBottom: 16 },
  choice: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 6,
  },
  chosen: { borderColor: theme.primaryColor, backgroundColor: 'rgba(255, 255, 255, 0.15)' },
  label: { ...theme.text.large, flex: 1, color: theme.white },
  chosenLabel: { color: theme.primaryColor },
  lockedLabel: { color: GREY },
})
