import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useCareCounts, useOpenCare } from '../useCare'
import { Tile } from './Tile'

/** Links to the services that are used most. */
export function Frequent() {
  const { navigate } = useNavigation()
  const openCare = useOpenCare()
  const waiting = useCareCounts()

  return (
    <Card style={styles.card}>
      <Tile
        title="课程记录"
        picture={<GradientIcon icon="book" colors={['#00B8BD', '#6BDAD6']} />}
        onPress={() => navigate('Course')}
      />
      <Tile
        title="服务接单"
        picture={<GradientIcon icon="care" colors={['#D27588', '#F2BCC3']} />}
        badge={waiting.ratings}
        onPress={openCare}
      />
      <Tile
        title="我的报名"
        picture={<GradientIcon icon="people" colors={['#4A8BD6', '#9CC8F2']} />}
        onPress={() => navigate('Meet')}
      />
      <Tile
        title="我的订单"
        picture={<GradientIcon icon="bag" colors={['#DD9556', '#F5CF9F']} />}
        onPress={() => navigate('Order')}
      />
    </Card>
  )
}

type GradientIconProps = { icon: IconName; colors: readonly [string, string] }

const GradientIcon = ({ icon, colors }: GradientIconProps) => (
  <LinearGradient colors={colors} start={START} style={styles.icon}>
    <Icon name={icon} size={24} color={theme.white} />
  </LinearGradient>
)

const START = { x: 0, y: 0 }

const styles = StyleSheet.create({
  card: { flexDirection: 'row', paddingHorizontal: 6, paddingVertical: 10 },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
  },
})
