import { StyleSheet, Text } from 'react-native'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getProductList } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import { Section } from './Section'

/** The products that the customer has bought with the visit. The nurse brings them along. */
export function Products({ ids }: { ids: string }) {
  const dispatch = useDispatch()
  const {
    record: products,
    failure,
    ...loading
  } = useRecord(ids, () => dispatch(getProductList(ids)))
  if (products?.length === 0) return null
  return (
    <Section title="增值服务">
      <Text style={styles.note}>【选购耗材】</Text>
      {products ? (
        products.map(({ id, productId, productName, quantity = 1 }) => (
          <Text key={id ?? productId ?? productName} style={styles.product}>
            {productName} x{quantity}
          </Text>
        ))
      ) : (
        <Notice isSmall {...loading} failure={failure && { ...failure, msg: '耗材清单未加载' }} />
      )}
    </Section>
  )
}

const styles = StyleSheet.create({
  note: { ...theme.text.small, color: theme.slate },
  product: { ...theme.text.normal, color: theme.black },
})
