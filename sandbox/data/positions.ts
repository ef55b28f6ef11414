/*
 * Expands short rows into complete job adverts when the module loads. Each row points to its
 * employer by index, and the employer's fields are merged into the advert. Ids follow the order of
 * the rows, and closing dates are counted from the current day, so the sample doesn't go stale.
 * Tags and address end up as JSON texts, not as arrays.
 */
import dayjs from 'dayjs'
import type { Position } from '@/services/recruit'

/**
 * `company` is a zero-based index into `companies`. `tags` is one text, separated by spaces, and
 * may be empty.
 */
type Row = [name: string, company: number, salary: string, education: string, tags: string]

/**
 * Rows refer to these entries by position, and `companyId` is the position plus one, so add new
 * employers at the end.
 */
const companies = [
  { companyName: '云州市第一人民医院', companyType: '三级甲等', liaison: '陈老师', city: '云州市' },
  { companyName: '临江康复医院', companyType: '民营医院', liaison: '吴经理', city: '临江市' },
  { companyName: '清河县中医医院', companyType: '二级甲等', liaison: '周护士长', city: '清河县' },
  { companyName: '安颐养老护理中心', companyType: '养老机构', liaison: '', city: '云州市' },
]

const rows: Row[] = [
  ['心内科护士', 0, '8K-12K', '本科', '五险一金 双休'],
  ['重症监护室护士', 0, '10K-15K', '本科', '夜班津贴 五险一金 专科培训'],
  ['手术室护士', 0, '9K-13K', '本科', '五险一金'],
  ['康复科护士长', 1, '12K-18K', '本科', '提供住宿 带薪年假'],
  ['康复治疗师助理', 1, '6K-8K', '大专', ''],
  ['急诊科护士', 2, '6K-9K', '大专', '餐补 五险一金'],
  ['中医护理专科护士', 2, '7K-10K', '本科', '专科培训'],
  ['护理员（老年照护）', 3, '5K-7K', '中专', '包吃住 长白班'],
  ['养老机构护理主管', 3, '9K-12K', '大专', '长白班'],
  ['血液透析室护士', 0, '8K-12K', '本科', '无夜班 五险一金'],
  ['儿科护士', 0, '8K-11K', '本科', '五险一金'],
  ['产科助产士', 2, '7K-11K', '大专', '夜班津贴'],
  ['门诊导诊护士', 1, '5K-7K', '大专', '双休'],
  ['感染控制专员', 0, '9K-14K', '硕士研究生', '双休 五险一金'],
]

/**
 * Zero-based index of the last of the 14 rows. The row before it, 12, gets the status 'N'. Move
 * this number if rows are added or removed.
 */
const EXPIRED = 13

/** All jobs are open, except the last two: one was withdrawn, and one has expired. */
export const positions: Position[] = rows.map(
  ([name, company, salaryRange, education, tags], i) => {
    // Takes `city` out, so that the spread below adds only the employer's own fields; the city
    // goes into the address.
    const { city, ...employer } = companies[company] ?? { city: '' }
    const id = String(i + 1)
    // An empty `tags` becomes '[]', because the filter drops the empty text that `split` returns.
    // Row 0 closes in 30 days, row 12 in 42, and row 13 closed three days ago.
    return {
      id,
      positionName: name,
      companyId: String(company + 1),
      ...employer,
      salaryRange,
      education,
      positionType: '全职',
      positionTags: JSON.stringify(tags.split(' ').filter(Boolean)),
      workAddress: JSON.stringify(['浙江省', city]),
      positionInfo: `<p><b>岗位职责</b></p><p>负责${name}岗位的日常护理工作，执行医嘱，记录病情变化，参与交接班和带教。</p><p><b>任职要求</b></p><ul><li>${education}及以上学历，持有护士执业证书</li><li>责任心强，善于沟通，能适应岗位的排班</li></ul>`,
      endDate: dayjs()
        .add(i === EXPIRED ? -3 : 30 + i, 'day')
        .format('YYYY/MM/DD'),
      publishStatus: i === EXPIRED - 1 ? 'N' : 'Y',
    }
  },
)
