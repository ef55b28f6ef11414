/*
 * Switches between two pages through a menu in the navigation header. Without a hospital there is
 * no menu, and Recommended is shown.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { TextMenu } from '@/components/Menu'
import { useKnownUser } from '@/hooks/useKnownUser'
import { useSelector } from '@/store'
import { Guides } from './Guides'
import { Recommended } from './Recommended'

/** Help with research. Nurses of a hospital also find its guidelines here. */
export default function Scientific() {
  const navigation = useNavigation()
  useKnownUser()
  const hasHospital = useSelector(
    ({ auth }) => !!auth.userInfo.hospital || !!auth.userInfo.refresherHospital,
  )
  const [chosen, setChosen] = useState(RECOMMENDED)
  // Derived on each render, so a choice of 院内 falls back to 推荐 as soon as the user has no
  // hospital, without resetting the state.
  const current = hasHospital ? chosen : RECOMMENDED

  // A layout effect sets the header before the screen is painted. It runs again when `current`
  // changes, because the menu's text and marks are fixed when it is built.
  useLayoutEffect(() => {
    const items = [RECOMMENDED, IN_HOSPITAL].map((label) => ({
      label,
      isCurrent: label === current,
      onPress: () => setChosen(label),
    }))
    const menu = () => <TextMenu text={current} items={items} />
    navigation.setOptions({ headerRight: hasHospital ? menu : undefined })
  }, [navigation, hasHospital, current])

  return current === RECOMMENDED ? <Recommended /> : <Guides />
}

const RECOMMENDED = '推荐'
const IN_HOSPITAL = '院内'
