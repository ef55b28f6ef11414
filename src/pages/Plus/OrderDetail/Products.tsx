import { StyleSheet, Text } from 'react-native'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getProductList } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import { Section } from './Section'

/** The products that the customer has bought with the visit. */
export function Products({ ids }: { ids: string }) {
  const dispatch = useDispatch()
  const { record: products = [] } = useRecord(ids, () => dispatch(getProductList(ids)))
  if (!products.length) return null
  return (
    <Section title="增值服务">
      <Text style={styles.note}>【选购耗材】</Text>
      {products.map(({ id, productId, productName, quantity = 1 }) => (
        <Text key={id ?? productId ?? productName} style={styles.product}>
          {productName} x{quantity}
        </Text>
      ))}
    </Section>
  )
}

const styles = StyleSheet.create({
  note: { ...theme.text.small, color: theme.slate },
  product: { ...theme.text.normal, color: theme.black },
})
