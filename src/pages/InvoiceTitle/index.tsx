import { featureNavigator } from '@/components/featureNavigator'
import type { InvoiceTitleScreens } from '@/routes/routes'

/** An invoice title is the person or the organisation to whom an invoice is issued. */
export default featureNavigator<InvoiceTitleScreens>({
  TitleEdit: {
    options: ({ route }) => ({ title: route.params?.id ? '修改发票抬头' : '新增发票抬头' }),
    screen: () => import('./TitleEdit'),
  },
  Detail: { options: { title: '抬头详情' }, screen: () => import('./Detail') },
  Mine: { options: { title: '发票抬头' }, screen: () => import('./Mine') },
})
