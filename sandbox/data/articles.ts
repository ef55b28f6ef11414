/*
 * Builds the sample articles of three types once, when the module loads, from the tables `health`,
 * `news` and `guides`. A row's position determines its id and its age. The content of an article
 * is either plain HTML or, if it has a video or files, a JSON text with the HTML in `richContent`;
 * whoever reads an article must handle both.
 */
import dayjs from 'dayjs'
import type { ScienceDetail, ScienceListItem } from '@/services/science'
import { cover } from '../pictures'

type StoredArticle = ScienceListItem & ScienceDetail & { articleType: 'jkkp' | 'ssrd' | 'hlky' }

/**
 * Counts from the moment the module loads, so the dates don't move while the process runs.
 */
const daysAgo = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD HH:mm:ss')

const symbols = ['heart', 'lungs', 'drip', 'shield', 'people', 'hospital'] as const
/**
 * Starts again after the last symbol: the article at position 7 gets `lungs`, like the one at
 * position 1.
 */
const symbol = (i: number) => symbols[i % symbols.length] ?? 'heart'

/**
 * Title and subtitle. `extras` refers to these rows by position, so a row inserted near the top
 * would move the video and the files to other articles.
 */
const health = [
  ['高血压患者一天怎么吃', '每天用盐不超过 5 克，先从少放一勺酱油开始'],
  ['糖尿病足：每晚三分钟自查', '看、摸、比，早一天发现，少一分风险'],
  ['孩子发热，什么时候该去医院', '三个月以内的婴儿发热，请立即就诊'],
  ['老人防跌倒，从家里的灯开始', '床边、走廊和卫生间各装一盏小夜灯'],
  ['吸入剂用对了吗', '用完漱口，能减少声音嘶哑和口腔感染'],
  ['留置针带回家，这几点要记住', '保持干燥，红肿、疼痛时及时联系病房'],
  ['术后多久可以下床', '多数手术后第一天就可以在护士帮助下活动'],
  ['母乳喂养的正确姿势', '肚子贴肚子，鼻尖对乳头'],
  ['卧床病人如何预防压力性损伤', '每两小时翻一次身，骨头突出的地方垫软枕'],
  ['服用华法林期间的饮食', '绿叶菜不必不吃，但每天的量要稳定'],
  ['心脏支架术后的运动', '从散步开始，以能说话、不能唱歌为宜'],
  ['流感疫苗每年都要打吗', '病毒每年都在变，老人、儿童和医护人员建议每年接种'],
  ['失眠时不要在床上看手机', '躺下二十分钟还睡不着，就起来做点安静的事'],
  ['孕期血糖高了怎么办', '少量多餐，餐后散步二十分钟'],
  ['认识中风的三个信号', '脸歪、手垂、说不清，马上拨打 120'],
  ['如何正确洗手', '七步洗手，至少二十秒'],
  ['化疗期间的口腔护理', '软毛牙刷、温盐水，饭后都要漱口'],
  ['慢阻肺患者的呼吸训练', '鼻子吸气两秒，缩唇呼气四秒'],
  ['家庭血压怎么量才准', '静坐五分钟，袖带与心脏同高，量两次取平均值'],
  ['造口袋多久换一次', '满三分之一就排空，三到五天更换底盘'],
  ['透析病人夏天怎么喝水', '用小杯子，含冰块，两次透析之间体重增长不超过 5%'],
  ['便秘别急着用药', '每天一斤蔬菜，早餐后固定时间如厕'],
  ['帕金森病人吃饭慢怎么办', '坐直、低头、小口，咽下再喂下一口'],
  ['骨折打石膏后的观察', '手指、脚趾发紫发麻，请立即回院'],
  ['给癌症家人的陪伴建议', '不急着劝，先听他说完'],
] as const

/**
 * The label of the news (`ssrdType`) and the title. One row has an empty label, to cover news
 * without one.
 */
const news = [
  ['培训', '专科护士培训班秋季报名开始'],
  ['政策', '新版分级护理标准解读上线'],
  ['会议', '心血管护理学术会议征文延期一周'],
  ['培训', '静脉治疗护理线上课程更新'],
  ['平台', '课程学时证明可以自行下载了'],
  ['政策', '互联网+护理服务项目清单公布'],
  ['会议', '手术室护理年会议程发布'],
  ['平台', '会员权益调整说明'],
  ['培训', '护理科研写作训练营回顾'],
  ['', '护士节主题征文获奖名单'],
  ['会议', '老年护理论坛开放线上直播'],
  ['平台', '题库新增急危重症护理专题'],
] as const

/**
 * Title and file. With an empty path, the guide gets a text of its own instead of a file.
 */
const guides = [
  ['成人经外周静脉置管护理指南', '/documents/guide.pdf'],
  ['住院患者跌倒预防与管理规范', '/documents/guide.pdf'],
  ['压力性损伤分期与换药流程', ''],
  ['围手术期体温管理护理共识', '/documents/guide.pdf'],
  ['危重患者院内转运标准', '/documents/guide.doc'],
] as const

/** The videos and files of some health articles, by the position of the article in `health`. */
const extras: { [index in number]?: object } = {
  0: { videoUrl: '{site}/videos/lesson.mp4' },
  4: { url: [{ url: '{site}/documents/guide.pdf' }] },
  5: {
    url: [
      { name: '带管回家须知.pdf', url: '{site}/documents/guide.pdf' },
      { url: '{site}/documents/guide.doc' },
    ],
  },
}

/**
 * Adds the full stop after the summary, so the rows must not end with one. Title and summary are
 * inserted as HTML without escaping.
 */
const text = (title: string, summary: string) =>
  `<h3>${title}</h3><p>${summary}。</p><p>护理人员在门诊和病房里常被问到这个问题。下面的建议适合大多数人；如果您同时患有其他疾病，请先问一问主管医生或责任护士。</p><ol><li>记下症状出现的时间和程度，就诊时带上。</li><li>按医嘱用药，不要自行停药或加量。</li><li>不舒服加重时，请及时到医院就诊。</li></ol><p>供稿：云州市第一人民医院护理部</p>`

/**
 * The ids start at 100, 200 and 300, so they stay unique as long as `health` and `news` have at
 * most 100 rows each. For example, the health article at position 4 has the id 104, is dated 13
 * days back (3 * 4 + 1) and has JSON content because `extras` has an entry for 4. The guides with
 * a file get an empty paragraph as their text.
 */
export const articles: StoredArticle[] = [
  ...health.map(
    ([title, subtitle], i): StoredArticle => ({
      id: `${100 + i}`,
      articleType: 'jkkp',
      title,
      subtitle,
      headImg: cover(symbol(i), i),
      publishDate: daysAgo(3 * i + 1),
      content: extras[i]
        ? JSON.stringify({ richContent: text(title, subtitle), ...extras[i] })
        : text(title, subtitle),
    }),
  ),
  ...news.map(
    ([ssrdType, title], i): StoredArticle => ({
      id: `${200 + i}`,
      articleType: 'ssrd',
      title,
      ssrdType,
      publishDate: daysAgo(2 * i),
      content: text(title, '详情请见正文，如有疑问可联系平台客服'),
    }),
  ),
  ...guides.map(
    ([title, file], i): StoredArticle => ({
      id: `${300 + i}`,
      articleType: 'hlky',
      title,
      publishDate: daysAgo(30 * i),
      content: file
        ? JSON.stringify({ richContent: '<p><br></p>', url: [{ url: `{site}${file}` }] })
        : text(title, '本规范适用于全院各病区'),
    }),
  ),
]
