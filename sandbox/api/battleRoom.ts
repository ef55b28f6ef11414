/*
 * Keeps quiz rooms in memory, from creation through joining and starting to the ranking. A room
 * holds no scores itself: starting it adds a paper to the shared `papers`, and `resultOf` finds
 * what each member achieved on that paper. Before the start there is no paper, so details and
 * ranking work but show no results. Users are compared by identity, so `members` must hold the
 * same objects that the requests bring.
 */
import type {
  BattleRoomRecord,
  getBattleRanking,
  getBattleRoomDetail,
  getBattleRoomQuestionTags,
  getMyCreatedRooms,
  getMyParticipatedRooms,
  getRoomByInviteCode,
  startBattle,
} from '@/services/battleRoom'
import { resultOf } from '../attempts'
import { now } from '../clock'
import { papers } from '../data/papers'
import { questionBanks, questionsOf } from '../data/questionBanks'
import { found, page, Refusal, type Reply, userRoutes } from '../routes'
import { newId, type User } from '../users'

type Room = BattleRoomRecord & { maxMembers: number; members: User[] }

/** The newest room comes first. The first member of a room is the user who created it. */
const rooms: Room[] = []

const findRoom = (id: string) => found(rooms.find((room) => room.id === id))

/**
 * Undefined as long as the room hasn't started, because there is no paper to look up.
 */
const resultIn = ({ testPaperId }: Room, user: User) =>
  testPaperId ? resultOf(user, testPaperId) : undefined

/**
 * Replaces the members by their number and leaves out `maxMembers`. "FINISHED" is worked out at
 * each reading and not stored, so a room ends without a timer once its `endTime` has passed.
 */
function rowOf({ members, maxMembers, ...room }: Room): BattleRoomRecord {
  const isFinished = now().isAfter(room.endTime)
  return {
    ...room,
    roomStatus: isFinished ? 'FINISHED' : room.roomStatus,
    currentMembers: members.length,
  }
}

/**
 * In the list of joined rooms, `indexOf(user) > 0` leaves out the creator, at 0, and strangers, at
 * -1.
 */
export const battleRoom = userRoutes({
  'POST /battleRoom/myCreated': ({ user, body }): Reply<typeof getMyCreatedRooms> =>
    page(rooms.filter(({ members }) => members[0] === user).map(rowOf), body),

  'POST /battleRoom/myParticipated': ({ user, body }): Reply<typeof getMyParticipatedRooms> =>
    page(rooms.filter(({ members }) => members.indexOf(user) > 0).map(rowOf), body),

  'GET /battleRoom/getByInviteCode/:code': ({ params }): Reply<typeof getRoomByInviteCode> => {
    const room = rooms.find(({ inviteCode }) => inviteCode === params.code)
    // An unknown invite code gives undefined, while an unknown id is refused by `findRoom`.
    return room && rowOf(room)
  },

  'POST /battleRoom/join/:id': ({ user, params }) => {
    const { members, maxMembers } = findRoom(params.id)
    // Comes before the size check, so a member of a full room hears that she is already in it.
    if (members.includes(user)) throw new Refusal('您已在房间中')
    if (members.length >= maxMembers) throw new Refusal('房间人数已满')
    members.push(user)
  },

  'POST /battleRoom/start/:id': ({ params }): Reply<typeof startBattle> => {
    const room = findRoom(params.id)
    room.roomStatus = 'IN_PROGRESS'
    // Only the first start creates the paper. Later calls return the same id, so that all members
    // answer the same questions and their scores can be compared.
    if (!room.testPaperId) {
      const {
        roomName,
        questionTag = '',
        questionType = '11',
        questionCount,
        timeLimit = 30,
      } = room
      room.testPaperId = newId()
      papers.push({
        id: room.testPaperId,
        kind: 'other',
        paperName: roomName,
        questionTimes: timeLimit,
        questions: questionsOf(questionTag, questionType).slice(0, questionCount),
      })
    }
    return { testPaperId: room.testPaperId }
  },

  'GET /battleRoom/detail/:id': ({ params }): Reply<typeof getBattleRoomDetail> => {
    const room = findRoom(params.id)
    const memberList = room.members.map((member) => {
      const { userName, headimgurl } = member.info
      return { userName, headimgurl, answerTime: resultIn(room, member)?.fillDate }
    })
    return { ...rowOf(room), memberList }
  },

  'GET /battleRoom/ranking/:id': ({ user, params }): Reply<typeof getBattleRanking> => {
    const room = findRoom(params.id)
    const ranked = room.members
      .flatMap((member) => {
        const result = resultIn(room, member)
        // An empty array drops members without a result from the ranking.
        return result ? [{ member, finalScore: result.finalScore }] : []
      })
      .sort((one, other) => other.finalScore - one.finalScore)
    // With scores of 80 and 95, the 95 gets rank 1 and the 80 rank 2. A user without a result
    // isn't found, so `myRank` is -1 + 1 = 0. Equal scores keep the order of joining and get
    // different ranks.
    return {
      rankingList: ranked.map(({ member, finalScore }, place) => {
        const { userName, headimgurl } = member.info
        return { rank: place + 1, userName, headimgurl, finalScore }
      }),
      myRank: ranked.findIndex(({ member }) => member === user) + 1,
    }
  },

  'POST /battleRoom/questionTags': (): Reply<typeof getBattleRoomQuestionTags> =>
    questionBanks.slice(0, 5).map(({ questionTag }) => questionTag),

  'POST /battleRoom/create': ({ user, body }) => {
    const id = newId()
    // The fields after `body` override what the client sent under these names. `unshift` keeps the
    // newest room first.
    rooms.unshift({ ...body, id, inviteCode: `PK${id}`, roomStatus: 'WAITING', members: [user] })
  },
})
