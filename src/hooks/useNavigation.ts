import { useNavigation as useNavigator } from '@react-navigation/native'

/** The navigation of this screen, whose `goBack` opens Home where nothing lies behind. */
export function useNavigation() {
  const navigation = useNavigator()

  function goBack() {
    if (navigation.canGoBack()) navigation.goBack()
    else navigation.navigate('Home')
  }
  return { ...navigation, goBack }
}
