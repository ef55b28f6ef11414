import { HeaderTitle } from '@react-navigation/elements'
import {
  CardStyleInterpolators,
  type StackHeaderLeftProps,
  type StackNavigationOptions,
} from '@react-navigation/stack'
import { Animated, Easing, Platform } from 'react-native'
import { openPage, pageAddress } from '@/platform/webPage'
import { startOverAt } from '@/routes/rootNavigation'
import { theme } from '../theme'
import { BackIcon } from './BackIcon'
import { getBackPage } from './backPage'

/** Goes back. If this is the only open page, because a link has opened it, the button opens Home or a list. */
function BackButton({ canGoBack, onPress, tintColor }: StackHeaderLeftProps) {
  const isOnlyPage = Platform.OS === 'web' && !canGoBack
  if (!isOnlyPage && !onPress) return null

  function leave() {
    const page = getBackPage(pageAddress())
    if (page.startsWith('/')) startOverAt(page)
    else openPage(page)
  }
  return (
    <BackIcon
      isOnlyPage={isOnlyPage}
      role={isOnlyPage ? 'button' : 'link'}
      color={tintColor}
      onPress={isOnlyPage ? leave : onPress}
    />
  )
}

const headerOf = (background: string, tint: string): StackNavigationOptions => ({
  headerShown: true,
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  headerLeftContainerStyle: { paddingLeft: 24 },
  headerRightContainerStyle: { paddingRight: 20 },
  headerLeft: (props) => <BackButton {...props} />,
  // In browsers, the header is as high as the component `Header`, and grows with a large font. On phones, the
  // library sets the height, because it includes the status bar.
  headerStyle: {
    backgroundColor: background,
    ...(Platform.OS === 'web' && { height: 'auto', minHeight: 44 }),
  },
  headerTintColor: tint,
  // Titles of courses and articles may need two lines.
  headerTitleContainerStyle: { maxWidth: '74%' },
  headerTitle: (props) => <HeaderTitle {...props} numberOfLines={2} />,
  headerTitleStyle: {
    fontSize: 18,
    lineHeight: 22,
    color: tint,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  // Otherwise, a card grows with its content in browsers, and a list in it renders all its rows.
  cardStyle: { flex: 1 },
})

export const defaultScreenOptions = headerOf(theme.primaryColor, theme.white)
export const whiteScreenOptions = headerOf(theme.white, theme.black)
export const darkScreenOptions = headerOf(theme.dark, theme.white)

const quick = { animation: 'timing', config: { duration: 200, easing: Easing.linear } } as const

/** Screens slide in from the right. A swipe closes them. */
export const swipeRTL: StackNavigationOptions = {
  gestureEnabled: true,
  animation: 'slide_from_right',
  transitionSpec: { open: quick, close: quick },
}

/** For a screen that covers only a part of the one below and dims it. It has to close itself. */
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
