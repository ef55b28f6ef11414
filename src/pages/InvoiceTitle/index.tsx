import { featureNavigator, toCome } from '@/components/featureNavigator'
import type { InvoiceTitleScreens } from '@/navigation/routes'

/** Whom invoices are issued to. */
export default featureNavigator<InvoiceTitleScreens>({
  TitleEdit: {
    options: ({ route }) => ({ title: route.params?.id ? '修改发票抬头' : '新增发票抬头' }),
    screen: toCome,
  },
  Detail: { options: { title: '抬头详情' }, screen: toCome },
  Mine: { options: { title: '发票抬头' }, screen: toCome },
})
