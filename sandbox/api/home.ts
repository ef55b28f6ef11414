/*
 * Fills the home page with its banners and menu, and searches across courses, meetings, webcasts
 * and articles. Banners and menu are fixed lists, while the search reads the same data modules
 * that hold the content itself. `asResult` brings the four kinds into one shape, so that a single
 * call of `page` can handle them together.
 */
import type { getBanners, getMuneList, SearchResult, search } from '@/services/home'
import { articles } from '../data/articles'
import { courses } from '../data/courses'
import { meetings } from '../data/meetings'
import { webcasts } from '../data/webcasts'
import { cover, icon } from '../pictures'
import { openRoutes, page, type Reply } from '../routes'

/**
 * The type has to travel with the id, because ids are unique only within one kind.
 */
const asResult = (
  id: string,
  searchName: string,
  searchType: SearchResult['searchType'],
): SearchResult => ({ id, searchName, searchType })

/**
 * `skipId` means something only together with `skipType`: '1' is a meeting in the first banner and
 * a course in the second. In the menu a `functionKey` is either a name such as 'Exam', a path that
 * starts with '/', or an address that starts with '{site}'.
 */
export const home = openRoutes({
  'GET /meetInfo/banners/index': (): Reply<typeof getBanners> => [
    {
      picUrl: cover('heart', 0),
      picName: '第十二届云州心血管护理学术会议',
      canSkip: 'Y',
      skipId: '1',
      skipType: 'meet',
    },
    {
      picUrl: cover('book', 2),
      picName: '护理科研入门：从选题到投稿',
      canSkip: 'Y',
      skipId: '1',
      skipType: 'course',
    },
    {
      picUrl: cover('play', 4),
      picName: '专科护士直播课堂，每周四晚七点',
      canSkip: 'Y',
      skipId: 'all',
      skipType: 'live-list',
    },
  ],

  'GET /menu/getMobileMenuList/mobileFunction': (): Reply<typeof getMuneList> => [
    { functionKey: 'Exam', functionName: '在线考试', functionImgUrl: icon('clipboard', 0) },
    { functionKey: 'Webcast', functionName: '学术直播', functionImgUrl: icon('play', 1) },
    { functionKey: 'Coupe', functionName: '健康科普', functionImgUrl: icon('heart', 2) },
    { functionKey: 'Recruit', functionName: '护理招聘', functionImgUrl: icon('people', 3) },
    {
      functionKey: '/practice/rotation',
      functionName: '实习轮转',
      functionImgUrl: icon('cycle', 4),
    },
    {
      functionKey: '/quality/control/form/list',
      functionName: '护理质控',
      functionImgUrl: icon('shield', 5),
    },
    { functionKey: 'Hospital', functionName: '医院', functionImgUrl: icon('hospital', 0) },
    {
      functionKey: '{site}/contribution',
      functionName: '学会官网',
      functionImgUrl: icon('book', 1),
    },
  ],

  'GET /menu/getSysStatus': () => ({ sysStatus: 2 }),

  'POST /commonSearch': ({ body }): Reply<typeof search> => {
    // Built anew for each request, with courses first and articles last.
    const everything: SearchResult[] = [
      ...courses.map(({ id, courseName }) => asResult(id, courseName, 'course')),
      ...meetings.map(({ id, meetName }) => asResult(id, meetName, 'meet')),
      ...webcasts.map(({ id, meetName }) => asResult(id, meetName, 'live')),
      ...articles.map(({ id, title }) => asResult(id, title, 'health')),
    ]
    // Names differ by kind in the source data (`courseName`, `meetName`, `title`), so `page` is
    // given the common field `searchName`.
    return page(everything, body, 'searchName')
  },
})
