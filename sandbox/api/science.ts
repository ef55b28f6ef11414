/*
 * Serves the articles together with two marks for each user, read and favourite. Both are sets of
 * article ids, so repeating a request changes nothing. Reading also works without a user, and then
 * the marks are 'N'.
 */
import type { getScienceDetail, getScienceList } from '@/services/science'
import { articles } from '../data/articles'
import { found, openRoutes, page, type Reply, userRoutes } from '../routes'
import { perUser } from '../users'

/** The ids of each user's favourite articles, oldest first. `user.ts` returns the list. */
export const favourites = perUser(() => new Set(['102', '205']))

/**
 * At first, the last three articles count as read.
 */
const read = perUser(() => new Set(articles.slice(-3).map(({ id }) => id)))

const forAll = openRoutes({
  'POST /healthScience/healthSciences': ({ user, body }): Reply<typeof getScienceList> => {
    // `content` is taken out of the rows here, so only the detail route sends it.
    const rows = articles
      .filter(({ articleType }) => articleType === body.articalType)
      .map(({ content, ...article }) => ({
        ...article,
        readStatus: user && read(user).has(article.id) ? 'Y' : 'N',
      }))
    return page(rows, body, 'title')
  },

  'GET /healthScience/getHealthScienceById/:id': ({
    user,
    params,
  }): Reply<typeof getScienceDetail> => {
    const article = found(articles.find(({ id }) => id === params.id))
    if (user) read(user).add(article.id)
    return { ...article, collectStatus: user && favourites(user).has(article.id) ? 'Y' : 'N' }
  },
})

const forUsers = userRoutes({
  'POST /healthScienceCollect/collectArtical': ({ user, body }) => {
    // Adding an article that is already a favourite does not move it to the end of the set.
    if (body.collectStatus === 'Y') favourites(user).add(body.articalId)
    else favourites(user).delete(body.articalId)
  },

  'GET /healthScience/readAllSsrd/ssrd': ({ user }) => {
    for (const { id, articleType } of articles) if (articleType === 'ssrd') read(user).add(id)
  },
})

export const science = [...forAll, ...forUsers]
