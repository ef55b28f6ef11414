/*
 * Lays out a meeting's tiles in a wrapping, centred row. A tile whose `is` equals 'banner' becomes
 * the Top block, and the rest become pressable ResourceTiles. A press goes through the handler
 * from useThemeMenu, and openGuide then leads to the HelperDetail screen.
 */
import { StyleSheet, View } from 'react-native'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { useNavigation } from '@/hooks/useNavigation'
import type { TemplateTile } from '@/services/meet/types'
import { storeTile } from '../../storedTile'
import { useThemeMenu } from '../useThemeMenu'
import { ResourceTile } from './ResourceTile'
import { Top } from './Top'

type TilesProps = {
  tiles: TemplateTile[]
  /** The organiser has designed the tiles. They contain the content of their guide pages themselves. */
  isCustom?: boolean
  meeting: MeetJoinState
}

export function Tiles({ tiles, isCustom, meeting }: TilesProps) {
  const meetId = meeting.meetInfo.id
  const { navigate } = useNavigation()

  const openThemeMenu = useThemeMenu(meeting, {
    isDefault: true,
    async openGuide({ id = '', title }) {
      // The id received here is compared through idOf, the same function that produced it for the
      // press, so the two forms match.
      const customTile = isCustom && tiles.find((tile) => idOf(tile) === id)
      // The route params name a custom tile but don't carry its content, so its props must be
      // stored before navigation starts.
      if (customTile) await storeTile({ meetId, tile: id }, customTile.props)
      const params = customTile ? { meetId, tile: id, title } : { id, title }
      navigate('Meet', { screen: 'HelperDetail', params })
    },
  })

  return (
    <View style={styles.grid}>
      {tiles.map((tile) =>
        tile.is === 'banner' ? (
          <Top key={tile.id} {...meeting} picture={tile.props?.imgSrc} />
        ) : (
          <ResourceTile
            key={tile.id}
            menuData={tile.props ?? {}}
            isPaySuccess={meeting.isPaySuccess}
            onPress={() => openThemeMenu({ ...tile.props, id: idOf(tile) })}
          />
        ),
      )}
    </View>
  )
}

/**
 * An id within the props wins over the tile's own id, which is the fallback when props are absent.
 */
const idOf = ({ id, props }: TemplateTile) => props?.id || id

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
})
