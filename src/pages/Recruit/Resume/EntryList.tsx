/*
 * Lists the education or jobs of a resume, with a button to add one. The stored text is parsed on
 * rendering, and `textsOf` turns an entry into a title and lines, so one component serves both
 * kinds. Nothing is changed here: a press passes the section, and for a stored entry its position
 * and name, to `onEdit`.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { type Entry, type ListSection, nameOf, readEntries, timeOf } from '@/services/recruit'
import { Section } from './Section'

type EntryListProps<Of> = {
  type: ListSection
  /** The section as the server stores it. */
  stored?: string
  /** `index` counts from 1. It is missing for a new entry. */
  onEdit: (type: ListSection, index?: number, name?: string) => void
  /**
   * Lines may be empty, such as a missing major: those are dropped before rendering.
   */
  textsOf: (entry: Of) => { title: string; lines: string[] }
}

export const EntryList = <Of extends Entry>({
  type,
  stored,
  onEdit,
  textsOf,
}: EntryListProps<Of>) => {
  // An empty list still counts as readable and shows no rows. If the result is falsy, the raw
  // stored text is shown instead, so the user can still see what she had written.
  const entries = readEntries<Of>(stored)
  return (
    <Section type={type} icon="plus" onPress={() => onEdit(type)}>
      {entries ? (
        entries.map((entry, index) => {
          const { title, lines } = textsOf(entry)
          return (
            <Touch
              // biome-ignore lint/suspicious/noArrayIndexKey: entries have no ids
              key={index}
              role="link"
              style={styles.entry}
              onPress={() => onEdit(type, index + 1, nameOf(entry))}
            >
              <View style={styles.head}>
                <Text style={styles.title}>{title}</Text>
                <Text style={styles.text}>{timeOf(entry)}</Text>
                <Icon name="forward" size={14} color={theme.grey} />
              </View>
              {lines.filter(Boolean).map((line) => (
                <Text key={line} style={styles.text}>
                  {line}
                </Text>
              ))}
            </Touch>
          )
        })
      ) : (
        <Text style={styles.text}>{stored}</Text>
      )}
    </Section>
  )
}

const styles = StyleSheet.create({
  entry: { gap: 2, paddingVertical: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.normal, color: theme.slate },
})
