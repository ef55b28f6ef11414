/*
 * Serves job positions and résumés, and remembers what each user has applied for, saved and
 * opened. All of this lives in seekers, as ids only; the positions themselves are shared data that
 * no handler changes. Opening a position records it as seen, and the other actions add to or
 * remove from the same collections. The list and the counts are then computed from them on each
 * request, so they agree with each other.
 */
import type {
  getCount,
  getPositionDetail,
  getPositionList,
  getUserResume,
  Position,
  Resume,
} from '@/services/recruit'
import { positions } from '../data/positions'
import { found, openRoutes, page, type Reply, userRoutes } from '../routes'
import { newId, perUser, type User } from '../users'

/**
 * Users other than the sample one start with an empty list, so their résumé request returns
 * undefined until they add one. The education history is JSON text inside a string field, not a
 * nested array.
 */
const sampleResume = (user: User): Resume[] =>
  user.info.userName === '周敏'
    ? [
        {
          id: newId(),
          address: '清河县人民路 16 号',
          selfEvaluation: '急诊工作十年，熟悉分诊和心肺复苏，乐于带教。',
          educationInfo:
            '[{"schoolStartTime":"2006","schoolEndTime":"2010","degree":"本科","school":"临江大学","major":"护理学"}]',
          jobInfo:
            '[{"unitStartTime":"2010/07","unitEndTime":"2016/05","unit":"云州市第一人民医院","occupation":"护士","jobdes":"急诊分诊\n抢救配合"},{"unitStartTime":"2016/06","unitEndTime":"至今","unit":"清河县中医医院","occupation":"护士长","jobdes":"急诊科护理管理"}]',
        },
      ]
    : []

/** The jobs that each user has applied for, saved and seen, oldest first. One sample user has applications. */
const seekers = perUser((user) => ({
  applied: new Map<string, string>(
    user.info.userName === '周敏'
      ? [
          ['1', 'W'],
          ['2', 'X'],
          ['3', 'N'],
          ['4', 'Z'],
          ['5', 'Y'],
        ]
      : [],
  ),
  saved: new Set<string>(),
  seen: new Set<string>(),
  resumes: sampleResume(user),
}))

/**
 * An unset value counts as no, which is what a visitor without an account gets in seenBy.
 */
const yesOrNo = (isSet?: boolean) => (isSet ? 'Y' : 'N')

/**
 * Returns a copy with the flags of this user, because writing them into the shared position would
 * show them to everybody. Without a user, both flags are 'N' and applyStatus is undefined.
 */
function seenBy(user: User | undefined, position: Position): Position {
  const seeker = user && seekers(user)
  return {
    ...position,
    isCollect: yesOrNo(seeker?.saved.has(position.id)),
    isApply: yesOrNo(seeker?.applied.has(position.id)),
    applyStatus: seeker?.applied.get(position.id),
  }
}

const find = (id: string) => found(positions.find((position) => position.id === id))

/**
 * An endDate that cannot be parsed gives NaN, and comparing NaN with the current time is false, so
 * such a position counts as closed.
 */
const isOpen = ({ publishStatus, endDate = '' }: Position) =>
  publishStatus === 'Y' && new Date(endDate).getTime() > Date.now()

function listFor(user: User, type: string): Position[] {
  const { applied, saved, seen } = seekers(user)
  // A type other than these three gives undefined, which selects the list of open positions below.
  const ids = { record: applied.keys(), collect: saved.values(), view: seen.values() }[type]
  // Collections keep the order of insertion, so reversing puts the newest first: applications 1 to
  // 5 are listed as 5, 4, 3, 2, 1. These personal lists are not filtered by isOpen, so a closed
  // position stays in them.
  return ids ? [...ids].reverse().map(find) : positions.filter(isOpen)
}

export const recruit = [
  ...openRoutes({
    'GET /recruitPosition/getPositionById/:id': ({
      user,
      params,
    }): Reply<typeof getPositionDetail> => {
      const position = find(params.id)
      if (user) {
        const { seen } = seekers(user)
        // Adding a value that is already in a Set does not move it. Deleting it first puts it at
        // the end: after 1, 2, 3, opening 1 again gives 2, 3, 1, and the list shows 1 first.
        seen.delete(position.id)
        seen.add(position.id)
      }
      return seenBy(user, position)
    },
  }),

  ...userRoutes({
    'POST /recruitPosition/getPositionList': ({ user, body }): Reply<typeof getPositionList> =>
      page(listFor(user, body.type), body, 'positionName'),

    'GET /recruitPosition/getCount': ({ user }): Reply<typeof getCount> => {
      const { applied, saved, seen } = seekers(user)
      return { recordNum: applied.size, collectNum: saved.size, viewNum: seen.size }
    },

    'POST /recruitPosition/addActionRecord': ({ user, body }) => {
      // The lookup comes first so that only ids of existing positions are stored; listFor has to
      // find each of them again later.
      seekers(user).saved.add(find(body.positionId).id)
    },

    'GET /recruitPosition/delActionRecord/:id': ({ user, params }) => {
      seekers(user).saved.delete(params.id)
    },

    'POST /recruitPosition/addPositionApply': ({ user, body }) => {
      // Applying again sets the status back to 'W' but keeps the old place in the list, since
      // Map.set does not move an existing key.
      seekers(user).applied.set(find(body.positionId).id, 'W')
    },

    /** If a user has added two resumes, the server returns only the second one. */
    'GET /userResume/getUserResumeByUserId': ({ user }): Reply<typeof getUserResume> =>
      seekers(user).resumes.at(-1),

    'POST /userResume/addUserResume': ({ user, body }) => {
      // The new id comes after the spread, so an id in the body cannot replace it.
      seekers(user).resumes.push({ ...body, id: newId() })
    },

    'POST /userResume/editUserResume': ({ user, body }) => {
      // Merges into the stored résumé, so fields that the body leaves out keep their values.
      Object.assign(found(seekers(user).resumes.find(({ id }) => id === body.id)), body)
    },
  }),
]
