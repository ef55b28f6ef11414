/*
 * Shows a webcast's booths as tiles, with a step before them if the configuration groups this
 * webcast's booths. Then the user first sees the companies, and the chosen name decides which
 * booths follow. Both the heading and the button at the end clear that name, which leads back to
 * the companies.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { config } from '@/config'
import type { AdvertItem } from '@/services/live/webcasts'
import { BoothTile } from './BoothTile'
import { groupBooths } from './groups'

type WebcastBoothsProps = {
  liveId: string
  booths?: AdvertItem[]
  onOpen: (booth: AdvertItem) => void
}

/** The booths of a webcast's sponsors. In some webcasts, the user chooses a company first. */
export function WebcastBooths({ liveId, booths = [], onOpen }: WebcastBoothsProps) {
  // Without an entry for this webcast `groups` stays undefined, and the list of companies is
  // skipped.
  const grouping = config.boothGroupings[liveId]
  const groups = grouping && groupBooths(grouping, booths)
  // Holds the name and not the group, which is looked up again at each render. So the tiles follow
  // a new list of booths, and the companies come back if the chosen group is gone.
  const [chosen, choose] = useState<string>()
  const group = groups?.find(({ name }) => name === chosen)

  if (groups && !group) {
    return (
      <ScrollView style={styles.page} contentContainerStyle={styles.groups}>
        {groups.map(({ name, picture }) => (
          <Touch key={name} onPress={() => choose(name)}>
            <Card style={styles.group}>
              {picture && <Photo src={picture} icon="people" style={styles.picture} />}
              <Text numberOfLines={1} style={styles.title}>
                {name}
              </Text>
            </Card>
          </Touch>
        ))}
      </ScrollView>
    )
  }
  // Reached with a chosen group or without any grouping. A chosen group that has no booths shows
  // no tiles, because `??` falls back to the full list only if there is no group.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {group && (
        <Touch style={styles.head} onPress={() => choose(undefined)}>
          <Text style={styles.title}>{group.name}</Text>
        </Touch>
      )}
      <View style={styles.tiles}>
        {(group?.booths ?? booths).map((booth) => (
          <BoothTile key={booth.id} booth={booth} onPress={() => onOpen(booth)} />
        ))}
      </View>
      {group && <Button label="返回" style={styles.back} onPress={() => choose(undefined)} />}
    </ScrollView>
  )
}

/**
 * Two tiles of 49% fit in a row, and `space-between` puts the remaining 2% between them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  groups: { gap: 12, padding: 20 },
  group: { alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  picture: { width: '100%', height: 160, borderRadius: 12 },
  content: { padding: 20 },
  head: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  back: { marginTop: 20 },
})
