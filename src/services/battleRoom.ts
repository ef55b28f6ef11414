import { path } from '@/utils/path'
import { asList, type Page, type PageQuery } from './page'
import { request } from './request'

export type RoomStatus = 'WAITING' | 'IN_PROGRESS' | 'FINISHED'

/** `answerTime` is missing until the member has submitted the answers. */
export type BattleMemberRecord = { userName?: string; headimgurl?: string; answerTime?: string }

/** A contest on one paper among invited users. */
export type BattleRoomRecord = {
  id: string
  roomName: string
  roomStatus?: RoomStatus
  /** The question bank. */
  questionTag?: string
  questionType?: string | number
  questionCount?: number
  /** Minutes. */
  timeLimit?: number
  currentMembers?: number
  startTime?: string
  endTime?: string
  inviteCode?: string
  /** Missing until the battle begins. */
  testPaperId?: string
  memberList?: BattleMemberRecord[]
}

export type BattleRankEntry = BattleMemberRecord & { rank: number; finalScore?: number }

type BattleRanking = { rankingList?: BattleRankEntry[]; myRank?: number }

type BattleRoomCreateRequest = {
  roomName: string
  maxMembers: number
  questionTag: string
  questionType: string
  questionCount: number
  /** Minutes. */
  timeLimit: number
  assessmentCycle: 'CUSTOM'
  startTime: string
  endTime: string
}

export const getMyCreatedRooms = (data: PageQuery) =>
  request<Page<BattleRoomRecord>>((api) => api.post('/battleRoom/myCreated', { data }))

export const getMyParticipatedRooms = (data: PageQuery) =>
  request<Page<BattleRoomRecord>>((api) => api.post('/battleRoom/myParticipated', { data }))

export const getRoomByInviteCode = (code: string) =>
  request<Partial<BattleRoomRecord> | undefined>((api) =>
    api.get(path`/battleRoom/getByInviteCode/${code}`),
  )

export const joinBattleRoom = (roomId: string, inviteCode: string) =>
  request((api) => api.post(path`/battleRoom/join/${roomId}`, { params: { inviteCode } }))

export const startBattle = (roomId: string) =>
  request<{ testPaperId?: string } | undefined>((api) =>
    api.post(path`/battleRoom/start/${roomId}`),
  )

export const getBattleRoomDetail = (roomId: string) =>
  request<BattleRoomRecord>((api) => api.get(path`/battleRoom/detail/${roomId}`))

export const getBattleRanking = (roomId: string) =>
  request<BattleRanking>((api) => api.get(path`/battleRoom/ranking/${roomId}`))

/** The question banks that battles may use. */
export const getBattleRoomQuestionTags = (filter = {}) =>
  request((api) => api.post<string[]>('/battleRoom/questionTags', { data: filter }).then(asList))

export const createBattleRoom = (room: BattleRoomCreateRequest) =>
  request((api) => api.post('/battleRoom/create', { data: room }))
