import { StyleSheet, Text, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { PayOption } from '@/services/activity'
import { accent } from '../Block'

type CoursePackageProps = { packages: PayOption[]; onChoose: (name: string) => void }

/** Shows two packages side by side, and the third one below them. */
export const CoursePackage = ({ packages, onChoose }: CoursePackageProps) => (
  <View style={styles.packages}>
    {packages.slice(0, 3).map(({ name, title, oldAmount, amount }, index) => (
      <Touch
        key={name}
        style={[styles.package, index === 2 && styles.wide]}
        onPress={() => onChoose(name)}
      >
        <Text style={styles.title}>{title}</Text>
        {amount !== undefined && (
          <Text style={styles.amount}>
            {amount}
            <Text style={styles.unit}>元</Text>
          </Text>
        )}
        {oldAmount !== undefined && <Text style={styles.oldAmount}>原价{oldAmount}元</Text>}
      </Touch>
    ))}
  </View>
)

const styles = StyleSheet.create({
  packages: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  package: {
    flexGrow: 1,
    flexBasis: '45%',
    alignItems: 'center',
    gap: 2,
    paddingVertical: 14,
    borderWidth: 1,
    borderColor: '#FFC9A8',
    borderRadius: 12,
    backgroundColor: '#FFF4EC',
  },
  wide: { flexBasis: '100%' },
  title: { ...theme.text.normal, color: '#7A2A10', fontWeight: 'bold' },
  amount: { ...theme.text.huge, color: accent, fontWeight: 'bold' },
  unit: { ...theme.text.small },
  oldAmount: { ...theme.text.small, color: '#8A6A5C', textDecorationLine: 'line-through' },
})
