/*
 * Lists the scales of the group named in the route and marks those that have an entry in the
 * device's storage. The loader confirms the user, then begins the group's storage with the version
 * from the route, and the cards take their state from the result. A tap opens FormDetail as a
 * form, even for a scale that is filled in.
 */
import { useLayoutEffect } from 'react'
import { ScrollView } from 'react-native'
import { Notice } from '@/components/Notice'
import { useOwnRecord } from '@/hooks/useOwnRecord'
import type { QuestionnaireScreens, ScreenProps } from '@/routes/routes'
import { confirmUser } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { QuestionnaireCard } from './QuestionnaireCard'
import { findScaleGroup } from './scaleGroups'
import { scaleStorage } from './scaleStorage'

/** The scales of a group, and which of them the user has filled in. */
export function FormPage({ route, navigation }: ScreenProps<QuestionnaireScreens, 'FormPage'>) {
  const { v, group: name = 'FORMDATA_51FORM' } = route.params ?? {}
  const group = findScaleGroup(name)
  const dispatch = useDispatch()
  const userId = useSelector(({ auth }) => auth.userInfo.userId)
  // The entries depend on group, version and user, so the key names all three.
  const { record: cache, ...loading } = useOwnRecord(`${name} ${v} ${userId}`, async () => {
    // If the login can't be confirmed, this rejects and begin(v) doesn't run.
    await dispatch(confirmUser())
    return group && scaleStorage(group).begin(v)
  })

  const title = group?.title ?? '盆腔脏器脱垂术后随访'
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])

  // For an unknown group name the loader returns undefined, so the notice stays in place of a
  // list.
  if (!group || !cache) return <Notice {...loading} />
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: 20 }}>
      {group.scales.map(({ code, title }) => {
        // Undefined if the scale has no entry. Then isFill is undefined as well, and the card
        // offers to fill the scale in.
        const scale = cache.scales[code]
        return (
          <QuestionnaireCard
            key={code}
            questionnaire={{
              id: code,
              formName: title,
              fillDate: scale?.fillDate,
              isFill: scale && 'Y',
            }}
            onPress={() => navigation.navigate('FormDetail', { code, group: name, type: 'EDIT' })}
          />
        )
      })}
    </ScrollView>
  )
}
