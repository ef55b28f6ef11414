import { StyleSheet, Text } from 'react-native'
import { Button } from '@/components/Button'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { accent, Block } from '../Block'

export function VipActivity() {
  const { navigate } = useNavigation()
  return (
    <Block title="全年会员限时打折">
      <Text style={styles.text}>
        单人购买 <Text style={styles.marked}>9折</Text>，三人拼团更优惠
      </Text>
      <Button
        type="primary"
        label="去看看"
        style={styles.button}
        onPress={() => navigate('Activity', { screen: 'VIP' })}
      />
    </Block>
  )
}

const styles = StyleSheet.create({
  text: { ...theme.text.normal, color: theme.black, textAlign: 'center' },
  marked: { color: accent, fontWeight: 'bold' },
  button: { backgroundColor: accent },
})
