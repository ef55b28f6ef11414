/*
 * Lets users buy question banks, practise them question by question, and keep the questions they
 * got wrong or collected. All of it lives per user in `learners`. `nextQuestion` moves a stored
 * place forward with each request, and saving the record clears that place, files the wrong
 * answers and keeps the practice for later viewing. Wrong and collected questions are separate
 * lists of the same shape, both filled by `addQuestion` and emptied by one delete route.
 */
import type {
  getIsMadeInfoByMongo,
  getMockQuestion,
  getMyQuestion,
  getQuestionRecord,
  getQuestionTagPrice,
  getTestPaper,
  insertQuestionTagPrice,
  queryQuestionTag,
  queryTypeByTag,
  updateQuestionBuyInfo,
} from '@/services/exam/banks'
import type {
  addQuestionCollect,
  getOneQuestionDetail,
  getQuestionErroOrCollect,
} from '@/services/exam/collected'
import type { getQuestionResultDetail } from '@/services/exam/results'
import type { KeptQuestion, PaperResult, PracticeRecord } from '@/services/exam/types'
import { parseJson } from '@/utils/json'
import { now } from '../../clock'
import { questionBanks, questionsOf } from '../../data/questionBanks'
import { findQuestion } from '../../data/questions'
import { placeOrder, refuseSecondOrder } from '../../orders'
import { found, page, type Reply, userRoutes } from '../../routes'
import { newId, perUser, type User } from '../../users'
import { isMember } from '../vip'

/**
 * `mongoId` is made when the practice is saved and is the key by which its details are fetched.
 * The answers are stored along with it but left out of the list of records.
 */
type Practised = PracticeRecord & Pick<PaperResult, 'newAnswers'> & { mongoId: string }

/** What each user has bought, practised, got wrong and collected. */
const learners = perUser(() => ({
  bought: new Set<string>(),
  practices: [] as Practised[],
  /** How many questions of a practice the user has seen, by the bank and the types of the practice. */
  places: new Map<string, number>(),
  wrong: [] as KeptQuestion[],
  collected: [] as KeptQuestion[],
}))

/**
 * Looks at purchases only. Membership is taken into account in `checkHasPayed`, so a member's list
 * of own banks still holds just those she bought.
 */
const bankOf = (user: User, bank: (typeof questionBanks)[number]) => ({
  ...bank,
  isPay: learners(user).bought.has(bank.id) ? 'Y' : 'N',
})

/**
 * Gives the id of the collected entry, not of the question, because `/questionCol/del` removes
 * entries by that id. Undefined means that the question isn't collected.
 */
const collectIdOf = (user: User, questionId: string) =>
  learners(user).collected.find((one) => one.questionId === questionId)?.id

/** Adds a question to a list, or increases its `errCount` if it is there already. Returns the entry's id. */
function addQuestion(
  list: KeptQuestion[],
  questionId: string,
  questionTag = '基础护理题库',
): string {
  // A question appears once in a list. Getting it wrong three times leaves one entry with an
  // `errCount` of 3, and its id stays the same, so ids already sent to the client remain valid.
  const known = list.find((one) => one.questionId === questionId)
  if (known) {
    known.errCount = (known.errCount ?? 0) + 1
    return known.id
  }
  // An unknown question fails here, before the list changes.
  const { questionName } = found(findQuestion(questionId))
  const id = newId()
  const fillDate = now().format('YYYY-MM-DD HH:mm:ss')
  list.unshift({ id, questionId, questionName, questionTag, errCount: 1, fillDate })
  return id
}

/**
 * Goes round the pool without end. With 3 questions, places 0, 1 and 2 give the counts 1, 2 and 3,
 * and place 3 starts again at count 1. For an empty pool the index is NaN, so no question is found
 * and the result is undefined.
 */
function nextQuestion(user: User, body: PracticeRecord) {
  const { questionTag, questionType, practiceType } = body
  const { places } = learners(user)
  const pool = questionsOf(questionTag, questionType)
  // `saveRecord` builds the same key to clear the place; change both together.
  const key = [questionTag, questionType, practiceType].join()
  const place = places.get(key) ?? 0
  // The place moves on with each request, whether or not the question gets answered.
  places.set(key, place + 1)
  const question = pool[place % pool.length]
  return (
    question && {
      ...question,
      collectId: collectIdOf(user, question.id),
      count: (place % pool.length) + 1,
      totalCount: pool.length,
    }
  )
}

export const banks = userRoutes({
  'POST /QuestionTagPrice/list': ({ user, body }): Reply<typeof getQuestionTagPrice> =>
    page(
      questionBanks.map((bank) => bankOf(user, bank)),
      body,
      'questionTag',
    ),

  'POST /QuestionTagPrice/tagOrderlist': ({ user, body }): Reply<typeof getMyQuestion> =>
    page(
      questionBanks.map((bank) => bankOf(user, bank)).filter(({ isPay }) => isPay === 'Y'),
      body,
      'questionTag',
    ),

  'POST /QuestionTagPrice/checkHasPayed': ({
    user,
    body,
  }): Reply<typeof updateQuestionBuyInfo> => ({
    courseFid: body.courseFid,
    hasPay: isMember(user) || learners(user).bought.has(body.courseFid) ? 'Y' : 'N',
  }),

  'POST /QuestionTagPrice/insert': ({ user, body }): Reply<typeof insertQuestionTagPrice> => {
    // In this route `courseFid` carries the id of a question bank.
    const { id, questionTag, price } = found(questionBanks.find((one) => one.id === body.courseFid))
    // Earlier orders are compared by name because the order placed below stores no bank id. This
    // relies on each bank having its own `questionTag`.
    refuseSecondOrder(user, 'courseOrderInfo', ({ orderName }) => orderName === questionTag)
    return placeOrder(
      user,
      { orderName: questionTag, amount: Number(price), orderList: 'courseOrder' },
      () => learners(user).bought.add(id),
    )
  },

  'GET /QuestionTagPrice/queryTypeByTag/:tag': ({ params }): Reply<typeof queryTypeByTag> =>
    ['11', '12', '21', '22', '31'].filter((type) => questionsOf(params.tag, type).length),

  'POST /testPaper/queryQuestionTag': (): Reply<typeof queryQuestionTag> =>
    questionBanks.slice(0, 6).map(({ questionTag }) => questionTag),

  'POST /QuestionTagPrice/mock': ({ user, body }): Reply<typeof getMockQuestion> =>
    nextQuestion(user, body),
  'POST /testPaper/mock': ({ user, body }): Reply<typeof getTestPaper> => nextQuestion(user, body),

  'POST /QuestionTagPrice/saveRecord': ({ user, body }) => {
    // The answers arrive as JSON text. They are taken out of the record so that only the parsed
    // form, `newAnswers`, is stored.
    const { answers: text, ...record } = body
    const { practices, places, wrong } = learners(user)
    const given = parseJson<{ id: string; answer: string; status: string }[]>(text, [])
    // All questions are looked up before anything is stored, so one unknown id rejects the whole
    // record and leaves the user's lists as they were.
    const newAnswers = given.map(({ id, answer, status }) => ({
      ...found(findQuestion(id)),
      answer,
      isRight: status === 'RIGHT' ? 'Y' : 'N',
    }))
    // Only the status 'ERROR' puts a question on the wrong list. Any other status except 'RIGHT'
    // is still marked 'N' in the record, but isn't filed as wrong.
    for (const { id, status } of given) {
      if (status === 'ERROR') addQuestion(wrong, id, record.questionTag)
    }
    // The next practice with the same bank and types starts at its first question again.
    places.delete([record.questionTag, record.questionType, record.practiceType].join())
    practices.unshift({ ...record, newAnswers, mongoId: newId() })
  },

  'POST /QuestionTagPrice/recordLog': ({ user, body }): Reply<typeof getQuestionRecord> => {
    const rows = learners(user).practices.map(({ newAnswers, ...record }) => record)
    return page(rows, body, 'questionTag')
  },

  'GET /QuestionTagPrice/recordLogInfo/:id': ({
    user,
    params,
  }): Reply<typeof getQuestionResultDetail> => {
    const { newAnswers, ...record } = found(
      learners(user).practices.find(({ mongoId }) => mongoId === params.id),
    )
    // `collectId` is looked up on reading and not saved with the practice, so the page shows what
    // is collected now, not what was collected then.
    return {
      ...record,
      newAnswers: newAnswers?.map((one) => ({ ...one, collectId: collectIdOf(user, one.id) })),
    }
  },

  'POST /QuestionTagPrice/getIsMadeInfoByMongo': ({ user }): Reply<typeof getIsMadeInfoByMongo> =>
    learners(user).practices.map(({ questionTag }) => ({ questionTag })),

  // Wrong and collected questions ----------------------------------------------------------------

  'POST /questionCol/list': ({ user, body }): Reply<typeof getQuestionErroOrCollect> =>
    page(learners(user)[body.useType === 1 ? 'collected' : 'wrong'], body, 'questionName'),

  'GET /questionCol/queryQuestion/:id': ({ user, params }): Reply<typeof getOneQuestionDetail> => ({
    ...found(findQuestion(params.id)),
    collectId: collectIdOf(user, params.id),
  }),

  'POST /questionCol/add': ({ user, body }): Reply<typeof addQuestionCollect> =>
    addQuestion(learners(user).collected, body.questionId),

  'GET /questionCol/del/:id': ({ user, params }) => {
    const { wrong, collected } = learners(user)
    // The request gives an entry's id but not its list, so both lists are searched.
    for (const list of [wrong, collected]) {
      const place = list.findIndex(({ id }) => id === params.id)
      // The check is needed because `findIndex` gives -1 for a missing id, and `splice(-1, 1)`
      // would remove the last entry.
      if (place >= 0) list.splice(place, 1)
    }
  },
})
