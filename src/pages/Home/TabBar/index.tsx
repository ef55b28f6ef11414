import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { onKeyboard } from '@/platform/keyboard'
import { CircleTab } from './CircleTab'

/** Two icons for each tab: the second one is shown while the tab is open. */
const ICONS: { [route in string]?: [IconName, IconName] } = {
  Home: ['home', 'homeFilled'],
  Meeting: ['people', 'peopleFilled'],
  Lesson: ['book', 'bookFilled'],
  Mine: ['user', 'userFilled'],
}

/** The assistant's tab is the raised button in the middle. */
const CENTRE = 'AIChat'

export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { bottom } = useSafeAreaInsets()
  const [isTyping, setTyping] = useState(false)
  useEffect(() => onKeyboard(setTyping), [])
  if (isTyping) return null

  return (
    <Card role="tablist" style={[styles.bar, { paddingBottom: bottom + 10 }]}>
      {state.routes.map(({ key, name, params }, index) => {
        const isFocused = state.index === index
        const label = descriptors[key]?.options.title ?? name

        function press() {
          const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
          if (!isFocused && !event.defaultPrevented) navigation.navigate(name, params)
        }
        const props = {
          role: 'tab' as const,
          'aria-label': label,
          'aria-selected': isFocused,
          onPress: press,
          onLongPress: () => void navigation.emit({ type: 'tabLongPress', target: key }),
        }
        if (name === CENTRE) return <CircleTab key={key} isFocused={isFocused} {...props} />

        const [atRest, chosen] = ICONS[name] ?? ['home', 'homeFilled']
        const color = isFocused ? theme.primaryColor : '#A5AEC1'
        return (
          <Touch key={key} style={styles.tab} {...props}>
            <Icon name={isFocused ? chosen : atRest} color={color} />
            <Text numberOfLines={1} style={[styles.label, { color }]}>
              {label}
            </Text>
          </Touch>
        )
      })}
    </Card>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingTop: 5, paddingHorizontal: 0, borderRadius: 0 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 4, paddingTop: 6 },
  label: { ...theme.text.tiny, fontWeight: 'bold' },
})
