import { featureNavigator } from '@/components/featureNavigator'
import type { QuestionnaireScreens } from '@/routes/routes'

/** She leaves a form by sending it. */
const form = { title: '问卷', headerLeft: () => null }

/** What a hospital asks its nurses. */
export default featureNavigator<QuestionnaireScreens>({
  MainPage: { options: { title: '问卷列表' }, screen: () => import('./MainPage') },
  FormPage: { options: { title: '问卷量表' }, screen: () => import('./FormPage') },
  Detail: { options: form, screen: () => import('./Detail') },
  FormDetail: { options: form, screen: () => import('./FormDetail') },
  PFDIFormDetail: { options: form, screen: () => import('./PFDIFormDetail') },
})
