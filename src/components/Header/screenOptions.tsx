import { HeaderBackButton, HeaderTitle } from '@react-navigation/elements'
import {
  CardStyleInterpolators,
  type StackHeaderLeftProps,
  type StackNavigationOptions,
} from '@react-navigation/stack'
import { Animated, Easing, Platform, View } from 'react-native'
import { Storage } from '@/platform/storage'
import { openPage, pageAddress } from '@/platform/webPage'
import { Icon } from '../Icon'
import { theme } from '../theme'
import { getBackPage } from './backPage'

/** Goes back, or home where a page was opened by its address and nothing lies behind it. */
function BackButton({ canGoBack, onPress, tintColor, ...props }: StackHeaderLeftProps) {
  const isAlone = Platform.OS === 'web' && !canGoBack
  if (!isAlone && !onPress) return null

  function leave() {
    Storage.delete('NAVIGATION_STATE')
    openPage(getBackPage(pageAddress()))
  }
  return (
    <HeaderBackButton
      {...props}
      displayMode="minimal"
      accessibilityLabel={isAlone ? '首页' : '返回'}
      onPress={isAlone ? leave : onPress}
      backImage={() => (
        <View style={{ marginHorizontal: 10 }}>
          <Icon name={isAlone ? 'home' : 'back'} color={tintColor} />
        </View>
      )}
    />
  )
}

const headerOf = (background: string, tint: string): StackNavigationOptions => ({
  headerShown: true,
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  headerLeftContainerStyle: { marginLeft: Platform.OS === 'ios' ? 10 : 0 },
  // The margin makes up for the padding, which would push the title out of the middle.
  headerRightContainerStyle: { paddingRight: 20, marginLeft: -20 },
  headerLeft: (props) => <BackButton {...props} />,
  headerStyle: { backgroundColor: background },
  headerTintColor: tint,
  // The names of courses and articles may be longer than a line.
  headerTitleContainerStyle: { maxWidth: '74%' },
  headerTitle: (props) => <HeaderTitle {...props} numberOfLines={2} />,
  headerTitleStyle: { fontSize: 18, color: tint, textAlign: 'center' },
  // In a browser a card grows with its content otherwise, and a list in it draws all its rows.
  cardStyle: { flex: 1 },
})

export const defaultScreenOptions = headerOf(theme.primaryColor, theme.white)
export const whiteScreenOptions = headerOf(theme.white, theme.black)
export const darkScreenOptions = headerOf(theme.dark, theme.white)

const quick = { animation: 'timing', config: { duration: 200, easing: Easing.linear } } as const

/** Screens come in from the right and are swiped away. */
export const swipeRTL: StackNavigationOptions = {
  gestureEnabled: true,
  animation: 'slide_from_right',
  transitionSpec: { open: quick, close: quick },
}

/** Such a screen covers a part of the one below, which it dims; it closes itself. */
export const sideSheetOptions: StackNavigationOptions = {
  presentation: 'transparentModal',
  headerShown: false,
  gestureEnabled: false,
  cardOverlayEnabled: true,
  cardStyleInterpolator: (card) => ({
    ...CardStyleInterpolators.forHorizontalIOS(card),
    overlayStyle: { opacity: Animated.multiply(card.current.progress, 0.5) },
  }),
}
