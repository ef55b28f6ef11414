/*
 * Draws a bar with the name of the chosen paper and, while its own open flag is set, mounts a
 * sheet to pick another. The choice itself belongs to the parent: it comes in as `paper` and goes
 * out through `onSelect`.
 */
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { BranchPaper } from '@/services/analysis'
import { PaperSheet } from './PaperSheet'

type SearchBarProps = { paper?: BranchPaper; onSelect: (paper: BranchPaper) => void }

/** Shows the chosen paper. A press opens the list to choose another one. */
export function SearchBar({ paper, onSelect }: SearchBarProps) {
  const [isOpen, setOpen] = useState(false)
  const text = paper?.paperName ?? '请选择'
  return (
    <>
      <Touch aria-label={`试卷 ${text}`} style={styles.bar} onPress={() => setOpen(true)}>
        <Icon name="search" size={18} color={theme.white} />
        <Text style={styles.text}>{text}</Text>
        <Icon name="down" size={14} color={theme.white} />
      </Touch>
      {isOpen && (
        <PaperSheet
          paper={paper}
          onClose={() => setOpen(false)}
          onSelect={(chosen) => {
            // The parent gets the paper first, then the sheet is unmounted. Closing without a
            // choice runs only the second step, so the paper stays as it was.
            onSelect(chosen)
            setOpen(false)
          }}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  text: { ...theme.text.normal, flex: 1, color: theme.white },
})
