import { StyleSheet, Text } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

type PriceOptionCardProps = {
  title: string
  price?: number | string
  /** The regular price, shown struck through. */
  discountPrice?: number | string
  isActive: boolean
  disabled?: boolean
  onPress: () => void
}

export const PriceOptionCard = ({
  title,
  price = 0,
  discountPrice,
  isActive,
  disabled,
  onPress,
}: PriceOptionCardProps) => (
  <Touch
    role="radio"
    aria-checked={isActive}
    disabled={disabled}
    onPress={onPress}
    style={[styles.card, isActive && styles.active, disabled && styles.disabled]}
  >
    <Text style={styles.title}>{title}</Text>
    {discountPrice !== undefined && <Text style={styles.before}>￥{discountPrice}</Text>}
    <Text style={styles.price}>￥{price}</Text>
  </Touch>
)

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 8,
  },
  active: { borderColor: theme.primaryColor, backgroundColor: 'rgba(0, 203, 203, 0.08)' },
  disabled: { opacity: 0.5 },
  title: { ...theme.text.normal, color: theme.black },
  before: { ...theme.text.small, color: theme.slate, textDecorationLine: 'line-through' },
  price: { ...theme.text.title, color: theme.red, fontWeight: 'bold' },
})
