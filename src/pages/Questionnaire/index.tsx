import { featureNavigator } from '@/components/featureNavigator'
import type { QuestionnaireScreens } from '@/routes/routes'

/** A form has no back button: the user leaves it by sending it. */
const form = { title: '问卷', headerLeft: () => null }

/** Questionnaires of a hospital, and scales such as those on the quality of life. */
export default featureNavigator<QuestionnaireScreens>({
  MainPage: { options: { title: '问卷列表' }, screen: () => import('./MainPage') },
  FormPage: { options: { title: '问卷量表' }, screen: () => import('./FormPage') },
  Detail: { options: form, screen: () => import('./Detail') },
  FormDetail: { options: form, screen: () => import('./FormDetail') },
  PFDIFormDetail: { options: form, screen: () => import('./PFDIFormDetail') },
})
