/*
 * Builds the sample courses with their types, lessons and comments. The courses are created once
 * from `rows`, when the module loads; lessons are derived from a course whenever `lessonsOf` is
 * called, and comments are created anew by each call of `sampleComments`. A course's position in
 * `rows` determines its id, picture, date and counts, so the order of the rows is part of the
 * data.
 */
import dayjs from 'dayjs'
import type {
  CourseComment,
  CourseRecord,
  CourseTypeRecord,
  LessonRecord,
} from '@/services/course/types'
import { avatar, cover } from '../pictures'

/** The type of the courses that a hospital offers only to its own nurses. */
export const INNER = 'ynpx'

/**
 * The codes have to match those in `rows`. A course with an unknown code would have no
 * `courseTypeName`.
 */
export const courseTypes: CourseTypeRecord[] = [
  { courseTypeCode: 'kyxt', courseTypeName: '科研选题' },
  { courseTypeCode: 'tjff', courseTypeName: '统计方法' },
  { courseTypeCode: 'lwxz', courseTypeName: '论文写作' },
  { courseTypeCode: 'zkhl', courseTypeName: '专科护理' },
  { courseTypeCode: INNER, courseTypeName: '院内培训', subType: 'INNER' },
]

/**
 * The position also selects the lecturer's avatar, so reordering this list changes both the names
 * and the pictures of the courses.
 */
const lecturers = [
  { name: '沈若兰', position: '主任护师，临江大学护理学院教授' },
  { name: '顾明远', position: '统计学博士，临江大学公共卫生学院' },
  { name: '陈静', position: '主任护师，云州市第一人民医院护理部主任' },
  { name: '何思齐', position: '副主任护师，重症监护专科护士' },
]

/** `lecturer` is a position in `lecturers`, and `price` is in yuan. */
type Row = [name: string, type: string, lecturer: number, price: number, lessons: number]

/**
 * Add new rows at the end, because the id is the position plus 1. The course with the id 18 must
 * keep its ten lessons, one for each entry of `everyKind`; with more, the additional lessons would
 * have no name or content.
 */
const rows: Row[] = [
  ['护理科研选题：从临床问题到研究问题', 'kyxt', 0, 0, 6],
  ['中文文献检索入门', 'kyxt', 0, 0, 4],
  ['PubMed 检索技巧', 'kyxt', 0, 68, 5],
  ['文献阅读与笔记方法', 'kyxt', 0, 39, 4],
  ['描述性统计与图表', 'tjff', 1, 0, 5],
  ['t 检验与方差分析', 'tjff', 1, 98, 6],
  ['卡方检验与非参数检验', 'tjff', 1, 98, 5],
  ['回归分析在护理研究中的应用', 'tjff', 1, 128, 8],
  ['样本量估算', 'tjff', 1, 58, 3],
  ['量表的信度与效度', 'tjff', 1, 88, 5],
  ['论文的结构与写作顺序', 'lwxz', 0, 0, 5],
  ['摘要与关键词怎么写', 'lwxz', 0, 29, 3],
  ['讨论部分的常见错误', 'lwxz', 0, 49, 4],
  ['投稿与回复审稿意见', 'lwxz', 0, 69, 4],
  ['个案护理论文写作', 'lwxz', 3, 59, 5],
  ['质性研究：访谈与编码', 'kyxt', 0, 108, 7],
  ['经外周静脉置管维护', 'zkhl', 3, 0, 4],
  ['压力性损伤的预防与护理', 'zkhl', 2, 0, 10],
  ['机械通气患者的护理', 'zkhl', 3, 158, 8],
  ['心电图判读基础', 'zkhl', 3, 88, 6],
  ['糖尿病患者教育', 'zkhl', 2, 0, 4],
  ['疼痛评估与管理', 'zkhl', 2, 45, 4],
  ['老年综合评估', 'zkhl', 2, 66, 5],
  ['造口护理全流程', 'zkhl', 3, 76, 6],
  ['新生儿护理要点', 'zkhl', 3, 0, 5],
  ['护患沟通十讲', 'zkhl', 2, 0, 10],
  ['Meta 分析实操', 'tjff', 1, 198, 9],
  ['随机对照试验的设计', 'kyxt', 0, 118, 6],
  ['基金申请书写作', 'lwxz', 0, 168, 6],
  ['护理专利申请', 'lwxz', 2, 0, 3],
  ['院内三基：心肺复苏', INNER, 2, 0, 3],
  ['院内三基：无菌技术', INNER, 2, 0, 3],
  ['不良事件上报流程', INNER, 2, 0, 2],
  ['电子护理记录书写规范', INNER, 2, 0, 4],
  ['系统综述的检索策略', 'kyxt', 0, 88, 5],
  ['生存分析入门', 'tjff', 1, 118, 6],
  ['中介效应与调节效应', 'tjff', 1, 138, 6],
  ['英文论文写作', 'lwxz', 0, 158, 8],
  ['伤口敷料的选择', 'zkhl', 3, 48, 4],
]

/**
 * Found by the exact name of the course: if a course is renamed in `rows` only, it loses its
 * discount without an error.
 */
const discounts: { [name in string]?: CourseRecord['newCourseDiscountModel'] } = {
  文献阅读与笔记方法: { discountMoney: 29, endDate: '2030-12-31 00:00:00' },
}

const symbols = ['book', 'chart', 'clipboard', 'drip', 'cap', 'lungs', 'heart'] as const

/**
 * The counts fall with the position, which limits the number of rows: a course at position 40
 * would have 1860 - 40 * 47 = -20 subscribers.
 */
export const courses: (CourseRecord & { courseType: string })[] = rows.map(
  ([courseName, courseType, lecturer, coursePrice, courseNum], i) => {
    // A lecturer number outside the list gives a course with an empty name and position instead of
    // an error.
    const { name, position } = lecturers[lecturer] ?? { name: '', position: '' }
    return {
      id: `${i + 1}`,
      courseType,
      courseName,
      courseTypeName: courseTypes.find((type) => type.courseTypeCode === courseType)
        ?.courseTypeName,
      courseMainPic: cover(symbols[i % symbols.length] ?? 'book', i),
      courseDesc: `<p>本课程共 ${courseNum} 节，结合临床实例讲解“${courseName}”，每节约十分钟，学完可获学时证明。</p>`,
      onlineTime: dayjs()
        .subtract(i * 6, 'day')
        .format('YYYY-MM-DD'),
      author: name,
      authorImg: avatar(lecturer),
      educationOrPosition: position,
      produce: `<p>${name}，${position}，长期从事护理教学与临床研究。</p>`,
      courseNum,
      subscribeCount: 1860 - i * 47,
      isFree: coursePrice ? 'N' : 'Y',
      coursePrice,
      newCourseDiscountModel: discounts[courseName],
      // With 'Y', nurses can't skip any part of a video.
      needOrder: courseType === INNER ? 'Y' : 'N',
      dianZan: 320 - i * 7,
    }
  },
)

/**
 * Longer courses start again with the first title, and the number in brackets keeps the titles
 * apart: the seventh lesson of a course with eight is 课程导入（7）.
 */
const parts = ['课程导入', '核心概念', '临床实例', '操作演示', '常见误区', '小结与练习']

/**
 * Spread into the lessons, so a field written after the spread replaces the one from here. 专家答疑
 * gets its empty `videoUrl` this way.
 */
const lecture = {
  courseContentType: 2,
  videoUrl: '{site}/videos/lecture.mp4',
  videoDuration: 180,
}
/**
 * For type 1, `videoUrl` holds the address of a document or a picture, despite its name. The kind
 * of file shows only in the extension.
 */
const file = (name: string) => ({ courseContentType: 1, videoUrl: `{site}/${name}` })
/**
 * Here `videoUrl` is just a fixed word, not an address. The questionnaire itself is given by the
 * `paperId` that a lesson adds; 停用的问卷 has none.
 */
const questionnaire = { courseContentType: 3, videoUrl: 'questionnaire' }

/** The lessons of the course with the id 18: one of every kind. */
const everyKind: Omit<LessonRecord, 'id'>[] = [
  { courseName: '风险评估', ...lecture, paperId: '302', paperName: '风险评估测验' },
  { courseName: '护理规范', ...file('documents/guide.pdf'), paperId: '302', paperName: '规范测验' },
  { courseName: '护理规范（Word）', ...file('documents/guide.doc') },
  { courseName: '翻身与减压', ...file('documents/slides.ppt') },
  { courseName: 'Braden 评分表', ...file('documents/scores.xls') },
  { courseName: '分期图示', ...file('pictures/guide.png') },
  { courseName: '课后问卷', ...questionnaire, paperId: '4' },
  { courseName: '停用的问卷', ...questionnaire },
  { courseName: '旧版操作演示', ...lecture, isOverdue: 'Y' },
  { courseName: '专家答疑', ...lecture, videoUrl: '' },
]

/** In all other courses, the last lesson is a document, and the others are videos. */
export const lessonsOf = ({ id, courseNum = 0 }: CourseRecord): LessonRecord[] =>
  Array.from({ length: courseNum }, (_, i) => ({
    id: `${id}-${i + 1}`,
    isOverdue: 'N',
    ...(id === '18'
      ? everyKind[i]
      : i === courseNum - 1
        ? { courseName: '课程讲义', ...file('documents/guide.pdf') }
        : { courseName: `${parts[i % parts.length]}（${i + 1}）`, ...lecture }),
  })) as LessonRecord[]

/**
 * Name and text. The twelve comments go through this list three times.
 */
const opinions = [
  ['周敏', '讲得很清楚，例子都来自临床，听完就能用。'],
  ['赵雨晴', '希望能多一些练习题。'],
  ['孙丽娟', '第二节的图表很实用，已经推荐给同事。'],
  ['吴佳怡', '语速刚好，适合下夜班以后慢慢看。'],
]

/** More comments than fit on one page of the list. */
export const sampleComments = (): CourseComment[] =>
  Array.from({ length: 12 }, (_, i) => {
    const [userName = '', content = ''] = opinions[i % opinions.length] ?? []
    // The newest comment comes first: it is 2 hours old, the next one 33 hours, and the last one
    // 11 * 31 + 2 = 343 hours, about two weeks.
    const fillDate = dayjs()
      .subtract(i * 31 + 2, 'hour')
      .format('YYYY-MM-DD HH:mm')
    // The ids are the same in every list, from 1 to 12, so they identify a comment only within one
    // list.
    return { id: `${i + 1}`, userName, headimgurl: avatar(i % 6), fillDate, content }
  })
