import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { config } from '@/config'
import type { AnalysisScreens, ScreenProps } from '@/routes/routes'
import { useSelector } from '@/store'
import { DarkPage } from './components/DarkPage'

/** A menu of the hospital's statistics. */
export function AnalysisHome({ navigation }: ScreenProps<AnalysisScreens, 'AnalysisHome'>) {
  const { hospital, hospitalName } = useSelector(({ auth }) => auth.userInfo)
  const hasQualityControl = !!hospital && hospital === config.qualityControlHospital

  return (
    <DarkPage>
      <Text role="heading" style={styles.hospital}>
        {hospitalName || '--'}
      </Text>
      <View style={styles.tiles}>
        {tiles
          .filter(({ screen }) => hasQualityControl || screen !== 'QualityControl')
          .map(({ screen, title, icon, colors }) => (
            <Touch
              key={screen}
              role="link"
              style={styles.tile}
              onPress={() => navigation.navigate(screen)}
            >
              <LinearGradient colors={colors} style={styles.surface}>
                <Icon name={icon} size={44} color={theme.white} />
                <Text style={styles.title}>{title}</Text>
              </LinearGradient>
            </Touch>
          ))}
      </View>
    </DarkPage>
  )
}

type Tile = {
  screen: 'Assessment' | 'Train' | 'Course' | 'Meeting' | 'QualityControl'
  title: string
  icon: IconName
  colors: readonly [string, string]
}

const tiles: Tile[] = [
  { screen: 'Assessment', title: '考核数据', icon: 'exam', colors: ['#1E5FCC', '#2276FC'] },
  { screen: 'Train', title: '培训数据', icon: 'cap', colors: ['#007A80', '#00A3A8'] },
  { screen: 'Course', title: '课程数据', icon: 'book', colors: ['#5A4FCF', '#7A6FF0'] },
  { screen: 'Meeting', title: '会议数据', icon: 'people', colors: ['#A85A1C', '#D07A34'] },
  { screen: 'QualityControl', title: '质控考核', icon: 'chart', colors: ['#A83A58', '#D0587A'] },
]

const styles = StyleSheet.create({
  hospital: { ...theme.text.title, color: theme.white, fontWeight: 'bold' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', margin: -10 },
  tile: { width: '50%', aspectRatio: 1, padding: 10 },
  surface: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    borderRadius: 16,
  },
  title: { ...theme.text.title, color: theme.white, fontWeight: 'bold' },
})
