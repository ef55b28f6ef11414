import { createStackNavigator } from '@react-navigation/stack'
import { swipeRTL, whiteScreenOptions } from '@/components/Header/screenOptions'
import type { QuestionnaireScreens } from '@/navigation/routes'
import { Detail } from './Detail'
import { MainPage } from './MainPage'

const Stack = createStackNavigator<QuestionnaireScreens>()

/** What a hospital asks its nurses. */
export default function Questionnaire() {
  return (
    <Stack.Navigator screenOptions={{ ...whiteScreenOptions, ...swipeRTL }}>
      <Stack.Screen name="MainPage" component={MainPage} options={{ title: '问卷列表' }} />
      <Stack.Screen
        name="Detail"
        component={Detail}
        options={{ title: '问卷', headerLeft: () => null }}
      />
    </Stack.Navigator>
  )
}
