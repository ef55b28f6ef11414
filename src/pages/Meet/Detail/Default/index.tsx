/*
 * Chooses between the organiser's tiles and the standard content, and frames the choice in a
 * MeetPage. The standard branch shows Top at once, while Menu waits for its own resources. Both
 * branches end in the same Tiles component, but only the organiser's tiles are passed as custom.
 */
import { StyleSheet } from 'react-native'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { StatusTag } from '@/components/Meet/StatusTag'
import { Notice } from '@/components/Notice'
import { theme as colors } from '@/components/theme'
import type { MeetThemeForm } from '@/services/meet/types'
import { FollowImage } from '../FollowImage'
import { MeetPage } from '../MeetPage'
import { useResources } from '../useResources'
import { Tiles } from './Tiles'
import { Top } from './Top'

type DefaultMeetPageProps = MeetJoinState & { theme?: MeetThemeForm }

/** The default layout. If the organiser has designed tiles, they replace the standard content. */
export function DefaultMeetPage({ theme, ...meeting }: DefaultMeetPageProps) {
  const { id, meetStatus, followCodeUrl } = meeting.meetInfo
  // `isShow` "1" hides a tile.
  const customTiles = theme?.templateConfig?.filter(({ props }) => String(props?.isShow) !== '1')
  // Without a templateConfig, customTiles is undefined and the standard content appears. An empty
  // list is still truthy, so it selects the Tiles branch.
  return (
    <MeetPage
      meeting={meeting.meetInfo}
      aside={<StatusTag isOpaque status={meetStatus === 'JOIN_END' ? undefined : meetStatus} />}
      style={styles.page}
    >
      {customTiles ? (
        <Tiles tiles={customTiles} isCustom meeting={meeting} />
      ) : (
        <>
          <Top {...meeting} />
          <Menu {...meeting} />
        </>
      )}
      {followCodeUrl && <FollowImage meetId={id} imgUrl={followCodeUrl} />}
    </MeetPage>
  )
}

/** Four entries in a row. */
const LAYOUT = { col: 6, margin: 7 }

/**
 * Until resources exist, the remaining fields from useResources drive the Notice. Afterwards each
 * resource is reshaped into a tile.
 */
function Menu(meeting: MeetJoinState) {
  const { resources, ...loading } = useResources(meeting.meetInfo.id)
  if (!resources) return <Notice {...loading} isSmall />
  // The order of the spreads matters: LAYOUT overrides a `col` or `margin` of the resource, and
  // imgSrc is taken from its iconUrl.
  const tiles = resources.map((resource) => ({
    id: resource.id,
    is: 'lineBlock' as const,
    props: { ...resource, ...LAYOUT, imgSrc: resource.iconUrl },
  }))
  return <Tiles tiles={tiles} meeting={meeting} />
}

const styles = StyleSheet.create({ page: { backgroundColor: colors.backgroundColor } })
