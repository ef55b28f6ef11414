/*
 * Registers the invoice screens with their titles; a screen's module is imported when its loader
 * runs.
 */
import { featureNavigator } from '@/components/featureNavigator'
import type { InvoiceScreens } from '@/routes/routes'

export default featureNavigator<InvoiceScreens>({
  Mine: { options: { title: '我的票据' }, screen: () => import('./Mine') },
  Detail: { options: { title: '发票详情' }, screen: () => import('./Detail') },
})
