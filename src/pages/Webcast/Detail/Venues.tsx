/*
 * Shows the hall of the current webcast and lets the viewer pick another one from an action sheet.
 * It changes nothing itself: the id goes to `onChoose`, and the page then opens that webcast.
 */
import { StyleSheet, Text } from 'react-native'
import { Icon } from '@/components/Icon'
import { useActionSheet } from '@/components/Modal/ActionSheet'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { Venue } from '@/services/live/webcasts'

type VenuesProps = { venues: Venue[]; liveId: string; onChoose: (liveId: string) => void }

/** Lets the viewer switch to the webcast from another hall of the same event. */
export function Venues({ venues, liveId, onChoose }: VenuesProps) {
  const { showActionSheet } = useActionSheet()
  // If the list doesn't contain this webcast, its first hall stands in. With an empty list there
  // is no hall to name, and nothing is rendered.
  const current = venues.find(({ cvId }) => cvId === liveId) ?? venues[0]
  if (!current) return null

  function choose() {
    // With a single hall there is nothing to choose from, so the tap skips the sheet.
    if (venues.length === 1) return onChoose(venues[0]?.cvId ?? liveId)
    // `current` comes from this same array, so comparing by identity finds it, and the viewer
    // can't pick the hall that is already shown.
    showActionSheet({
      actions: venues.map((venue) => ({ ...venue, disabled: venue === current })),
      actionKey: 'cvName',
      onSelect: (_, { cvId }) => onChoose(cvId),
    })
  }
  return (
    <Touch style={styles.row} onPress={choose}>
      <Icon name="location" size={18} color={theme.primaryColor} />
      <Text numberOfLines={1} style={styles.name}>
        {current.cvName}
      </Text>
      <Text style={styles.others}>同期会场</Text>
      <Icon name="forward" size={14} color={theme.grey} />
    </Touch>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginBottom: 8,
    paddingHorizontal: 20,
    backgroundColor: theme.white,
  },
  name: { ...theme.text.normal, flex: 1, color: theme.black },
  others: { ...theme.text.small, color: theme.slate },
})
