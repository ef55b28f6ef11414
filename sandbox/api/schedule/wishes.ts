/*
 * Keeps the nurses' wishes for shifts in one list for the whole ward. Nurses add wishes and change
 * or delete their own, which `findOwn` ensures. `withType` takes the details of a shift from the
 * ward and not from the client. Filling a wish writes its shift into the plan and sets the status
 * to 'Y', which the statistics count.
 */
import type { addWashScheduleList, ScheduleWish } from '@/services/schedule/wishes'
import { asDay } from '@/utils/days'
import { found, type Reply, userRoutes } from '../../routes'
import type { User } from '../../users'
import { daysOf, editableScheduleOf, nextId, scheduleOf, setEntries } from '../../ward'

/**
 * Somebody else's wish is treated like one that does not exist.
 */
const findOwn = (user: User, id: number) =>
  found(scheduleOf(user).wishes.find((wish) => wish.id === id && wish.userId === user.info.userId))

function withType(user: User, { typeId }: Partial<ScheduleWish>) {
  const type = found(scheduleOf(user).shiftTypes.find(({ id }) => id === Number(typeId)))
  return { typeId: type.id, typeName: type.name, time: type.time }
}

export const wishes = userRoutes({
  /** Returns the wishes of the whole ward, even if the client only wants those of the user. */
  'POST /nurseScheduling/expectation/list': ({ user, body }) => {
    const [start, end] = [asDay(body.startDate), asDay(body.endDate)]
    // Both ends belong to the range. `count` below is taken before the list is cut to `pageSize`.
    const list = scheduleOf(user).wishes.filter(({ date }) => start <= date && date <= end)
    return { list: list.slice(0, body.pageSize), count: list.length }
  },

  'POST /nurseScheduling/expectation/add': ({ user, body }): Reply<typeof addWashScheduleList> => {
    const all = scheduleOf(user).wishes
    const { userId, userName } = user.info
    return daysOf(asDay(body.startDate), asDay(body.endDate)).map((date) => {
      const type = withType(user, body)
      // The fields after `body` win, so a client cannot choose the id, owner or status. Each wish
      // is pushed before the next `nextId`, which therefore sees it.
      const wish = { ...body, ...type, id: nextId(all), userId, userName, date, status: 'N' }
      all.push(wish)
      return wish
    })
  },

  'POST /nurseScheduling/expectation/update': ({ user, body }) => {
    const wish = findOwn(user, body.id)
    // Later sources win: the ward's type replaces what the body says, and an empty start date
    // keeps the old `date`.
    Object.assign(wish, body, withType(user, body), { date: asDay(body.startDate) || wish.date })
  },

  'POST /nurseScheduling/expectation/delete': ({ user, body }) => {
    const { wishes: all } = scheduleOf(user)
    all.splice(all.indexOf(findOwn(user, body.id)), 1)
  },

  'POST /nurseScheduling/expectation/fill': ({ user, body }) => {
    const ward = editableScheduleOf(user)
    // `String` lets a single numeric id pass as well as a list such as "3,5".
    for (const id of String(body.ids).split(',')) {
      const wish = found(ward.wishes.find((one) => one.id === Number(id)))
      const type = found(ward.shiftTypes.find((one) => one.id === wish.typeId))
      setEntries(ward, wish.userId ?? '', wish.date, [type])
      wish.status = 'Y'
    }
  },
})
