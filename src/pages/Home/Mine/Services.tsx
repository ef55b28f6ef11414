import { StyleSheet, View } from 'react-native'
import { Card } from '@/components/Card'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { findUser } from '@/services/auth/account'
import { useDispatch } from '@/store'
import { Tile } from './Tile'
import { useAvailableServices } from './useAvailableServices'

type Service = { title: string; icon: IconName; open: () => void; isShown?: boolean }

/** Links to the services that are available to the user, apart from those in `Frequent`. */
export function Services() {
  const { navigate } = useNavigation()
  const available = useAvailableServices()
  const dispatch = useDispatch()

  const { submit: openHospital } = useSubmit(async (isRefresher?: true) => {
    const { hospital, refresherHospital } = await dispatch(findUser())
    const hospitalAccount = isRefresher ? refresherHospital : hospital
    if (!hospitalAccount) navigate('Hospital', { screen: 'List', params: { isRefresher } })
    else navigate('Hospital', { screen: 'Detail', params: { isRefresher, hospitalAccount } })
  }, '个人信息加载失败')

  if (!available) return null
  const { isManager, hasScores, hasSchedule, hasFees } = available
  return (
    <>
      <ServiceCard
        title="院内服务"
        services={[
          { title: '所属医院', icon: 'hospital', open: () => void openHospital() },
          {
            title: '查询成绩',
            icon: 'exam',
            open: () => navigate('Exam', { screen: 'MineScore' }),
            isShown: hasScores,
          },
          {
            title: '护理培训',
            icon: 'cap',
            open: () => navigate('TrainPlan'),
            isShown: isManager,
          },
          {
            title: '院内排班',
            icon: 'calendar',
            open: () => navigate('Schedule'),
            isShown: hasSchedule,
          },
          { title: '护理问卷', icon: 'file', open: () => navigate('Questionnaire') },
          {
            title: '数据分析',
            icon: 'chart',
            open: () => navigate('Analysis'),
            isShown: isManager,
          },
          {
            title: '学习统计',
            icon: 'clock',
            open: () => navigate('Course', { screen: 'StudyStatistcs' }),
            isShown: isManager,
          },
          {
            title: '收费统计',
            icon: 'chart',
            open: () => navigate('FeeStatistics'),
            isShown: hasFees,
          },
          { title: '进修医院', icon: 'stethoscope', open: () => void openHospital(true) },
        ]}
      />
      <ServiceCard
        title="其他服务"
        services={[
          { title: '收藏夹', icon: 'star', open: () => navigate('Collect') },
          { title: '我的考试', icon: 'exam', open: () => navigate('Exam', { screen: 'Mine' }) },
          { title: '我的票据', icon: 'receipt', open: () => navigate('Invoice') },
          {
            title: '发票抬头',
            icon: 'card',
            open: () => navigate('InvoiceTitle', { screen: 'Mine' }),
          },
          { title: '优惠券', icon: 'ticket', open: () => navigate('Coupon') },
          { title: '推广员', icon: 'megaphone', open: () => navigate('Promoter') },
          {
            title: '会员兑换',
            icon: 'gift',
            open: () => navigate('Vip', { screen: 'InvestCode' }),
          },
        ]}
      />
    </>
  )
}

const ServiceCard = ({ title, services }: { title: string; services: Service[] }) => (
  <Card style={styles.card}>
    <HomeSectionTitle label={title} style={styles.title} />
    <View style={styles.tiles}>
      {services
        .filter(({ isShown = true }) => isShown)
        .map(({ title, icon, open }) => (
          <Tile
            key={title}
            title={title}
            picture={<Icon name={icon} size={28} color={theme.primaryColor} />}
            onPress={open}
          />
        ))}
    </View>
  </Card>
)

const styles = StyleSheet.create({
  card: { paddingHorizontal: 6, paddingTop: 15, paddingBottom: 7 },
  title: { marginBottom: 7, paddingHorizontal: 14 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
})
