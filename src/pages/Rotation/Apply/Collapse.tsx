/*
 * Shows a titled row that opens and closes the content below it. The row also names the current
 * choice, so the user can see it while the content is hidden. Whether it is open is known only
 * here, so several of these open and close independently.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

type CollapseProps = {
  title: string
  /** The name of the chosen option. */
  name?: string
  children: ReactNode
}

/**
 * The default name applies when `name` is undefined, which is what the caller passes until
 * something is chosen.
 */
export function Collapse({ title, name = '选择科室', children }: CollapseProps) {
  // Closing unmounts the children, so a choice made in them must be kept by the parent.
  const [isOpen, setOpen] = useState(false)
  return (
    <View style={styles.box}>
      <Touch aria-expanded={isOpen} style={styles.head} onPress={() => setOpen(!isOpen)}>
        <Text style={styles.title}>{title}</Text>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Icon name={isOpen ? 'up' : 'down'} size={14} color={theme.slate} />
      </Touch>
      {isOpen && <View style={styles.body}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { borderRadius: 8, backgroundColor: theme.white },
  head: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  title: { ...theme.text.normal, flex: 1, color: theme.black, fontWeight: 'bold' },
  name: { ...theme.text.small, flexShrink: 1, color: '#007A80' },
  body: { gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
})
