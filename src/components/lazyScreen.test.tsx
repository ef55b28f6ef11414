import 'react-native-gesture-handler/jestSetup'
import {
  createNavigationContainerRef,
  type InitialState,
  NavigationContainer,
  type ParamListBase,
  useFocusEffect,
} from '@react-navigation/native'
import {
  createStackNavigator,
  type StackNavigationOptions,
  type StackScreenProps,
} from '@react-navigation/stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useCallback, useState } from 'react'
import { StatusBar, Text } from 'react-native'
import { useTab } from '@/hooks/useTab'
import { defaultScreenOptions, whiteScreenOptions } from './Header/screenOptions'
import { lazyLayout, lazyScreen, NeededRecord } from './lazyScreen'

let isBroken = true
function Page() {
  if (isBroken) throw new Error('a record without its fields')
  return <Text>会议详情</Text>
}

test('a screen that fails to load, or throws while it renders, can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const load = jest
    .fn<Promise<{ default: typeof Page }>, []>()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: Page })
  const Screen = lazyScreen(load)
  render(<Screen />)

  await screen.findByText('页面加载失败，请检查网络')
  fireEvent.press(screen.getByText('重试'))
  await screen.findByText('页面出错了')
  isBroken = false
  fireEvent.press(screen.getByText('重试'))
  expect(screen.getByText('会议详情')).toBeTruthy()
})

test('a screen opens once the record of its feature has loaded, and stays if a reload fails', async () => {
  isBroken = false
  const Screen = lazyScreen(async () => ({ default: Page }))
  const draw = (record?: object, failure?: object) => (
    <NeededRecord value={{ record, failure, reload }}>
      <Screen />
    </NeededRecord>
  )
  const reload = jest.fn()
  render(draw())
  await screen.findByText('加载中')
  screen.rerender(draw(undefined, { msg: '排班信息加载失败' }))
  fireEvent.press(await screen.findByText('重试'))
  expect(reload).toHaveBeenCalled()
  screen.rerender(draw({}))
  await screen.findByText('会议详情')
  screen.rerender(draw({}, { msg: '排班信息加载失败' }))
  expect(screen.getByText('会议详情')).toBeTruthy()
})

const layout = (screenOptions: StackNavigationOptions) => ({
  screenOptions: { ...screenOptions, animation: 'none' as const },
  screenLayout: lazyLayout,
})
const Root = createStackNavigator()
const Feature = createStackNavigator()
const WhiteFeature = () => (
  <Feature.Navigator {...layout(whiteScreenOptions)}>
    <Feature.Screen name="White" component={Page} />
  </Feature.Navigator>
)

test('the status bar fits the visible header, also in a feature with a header of its own', async () => {
  isBroken = false
  const shown = jest.spyOn(StatusBar, 'setBarStyle')
  const navigation = createNavigationContainerRef<{ Feature: undefined; Teal: undefined }>()
  render(
    <NavigationContainer ref={navigation}>
      <Root.Navigator {...layout(defaultScreenOptions)}>
        <Root.Screen name="Feature" component={WhiteFeature} />
        <Root.Screen name="Teal" component={Page} />
      </Root.Navigator>
    </NavigationContainer>,
  )
  expect(shown).toHaveBeenLastCalledWith('dark-content')
  await act(async () => navigation.navigate('Teal'))
  expect(shown).toHaveBeenLastCalledWith('light-content')
  await act(async () => navigation.goBack())
  expect(shown).toHaveBeenLastCalledWith('dark-content')
})

type PageProps = StackScreenProps<ParamListBase>

/** Renders its rows only after the page has been shown, as a page does that loads a record. */
function List(props: PageProps) {
  const [isLoaded, setLoaded] = useState(false)
  useFocusEffect(useCallback(() => setLoaded(true), []))
  return isLoaded && <Rows {...props} />
}

function Rows({ navigation }: PageProps) {
  const [tab, setTab] = useTab([{ value: '全部' }, { value: '未完成' }], '全部')
  return (
    <>
      <Text onPress={() => setTab('未完成')}>{`列表：${tab}`}</Text>
      <Text onPress={() => navigation.navigate('Form')}>填写</Text>
    </>
  )
}

let answer = () => {}
function Form({ navigation }: PageProps) {
  answer = () => navigation.popTo('List')
  return (
    <>
      <Text onPress={answer}>保存</Text>
      <Text onPress={() => navigation.navigate('Next')}>离开</Text>
    </>
  )
}

const navigation = createNavigationContainerRef<ParamListBase>()
const openApp = (initialState?: InitialState) =>
  render(
    <NavigationContainer ref={navigation} initialState={initialState}>
      <Root.Navigator {...layout(defaultScreenOptions)}>
        {Object.entries({ List, Form, Next: Page }).map(([name, page]) => (
          <Root.Screen
            key={name}
            name={name}
            component={lazyScreen<PageProps>(async () => ({ default: page }))}
          />
        ))}
      </Root.Navigator>
    </NavigationContainer>,
  )

async function press(text: string) {
  const place = await screen.findByText(text)
  await act(async () => fireEvent.press(place))
}

test('going back keeps the chosen tab, a link can choose another one, and a late response opens no page', async () => {
  openApp()
  await press('列表：全部')
  await press('填写')
  await press('保存')
  expect(await screen.findByText('列表：未完成')).toBeTruthy()
  await act(async () => navigation.navigate('List', { tab: '全部' }))
  expect(await screen.findByText('列表：全部')).toBeTruthy()
  await press('填写')
  await press('离开')
  await act(async () => answer())
  expect(await screen.findByText('会议详情')).toBeTruthy()
})

test('going back keeps the chosen tab after a reload, too', async () => {
  openApp({ routes: [{ name: 'List', params: { tab: '未完成' } }, { name: 'Form' }] })
  await press('保存')
  expect(await screen.findByText('列表：未完成')).toBeTruthy()
})
