import { StyleSheet, View } from 'react-native'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

const STARS = [1, 2, 3, 4, 5]

export const Stars = ({ score, size = 14 }: { score: number; size?: number }) => (
  <View role="img" aria-label={`${score}分`} style={styles.row}>
    {STARS.map((star) => (
      <Icon key={star} name={star <= Math.round(score) ? 'starFilled' : 'star'} {...look(size)} />
    ))}
  </View>
)

export const StarField = ({ input, ...props }: FormFieldProps<number>) => (
  <FieldBlock {...props}>
    <View role="radiogroup" aria-label={props.label} style={styles.wideRow}>
      {STARS.map((star) => (
        <Touch
          key={star}
          role="radio"
          aria-label={`${star}分`}
          aria-checked={star === input.value}
          onPress={() => input.onChange(star)}
        >
          <Icon name={star <= Number(input.value) ? 'starFilled' : 'star'} {...look(30)} />
        </Touch>
      ))}
    </View>
  </FieldBlock>
)

const look = (size: number) => ({ size, color: theme.primaryColor })

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 2 },
  wideRow: { flexDirection: 'row', gap: 14 },
})
