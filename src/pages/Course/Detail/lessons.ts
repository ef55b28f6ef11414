import type { IconName } from '@/components/Icon/icons'
import { theme } from '@/components/theme'
import { kindOfFile } from '@/hooks/useOpenFile'
import type { Course, Lesson } from '@/services/course/types'

const QUESTIONNAIRE = 3

const kinds: { [kind in string]?: { label: string; icon: IconName; color: string } } = {
  PDF: { label: 'PDF', icon: 'file', color: theme.dangerColor },
  PPT: { label: 'PPT', icon: 'picture', color: theme.warnColor },
  Word: { label: 'WORD', icon: 'message', color: '#41A0FF' },
  Excel: { label: 'EXCEL', icon: 'chart', color: '#2DC26B' },
}

export const kindOf = ({ isVideo, url }: Lesson) =>
  isVideo
    ? ({ label: '视频课程', icon: 'play', color: theme.primaryColor } as const)
    : (kinds[String(kindOfFile(url))] ??
      ({ label: '其他文件', icon: 'book', color: '#8A9ABC' } as const))

/** Questionnaires are in the list of lessons, too, but they aren't counted and show no progress. */
export const countsAsLesson = ({ courseContentType }: Lesson) => courseContentType !== QUESTIONNAIRE

export function studyText({ percent, isOverdue }: Lesson): string {
  if (percent > 0 && percent < 100) return `学习进度：${percent}%`
  return (percent ? '已学习' : '未学习') + (isOverdue === 'Y' ? '/已下架' : '')
}

/** Counts the lessons, and calculates how many per cent of them the user has finished. */
export function summarize(course: Course, lessons: Lesson[]) {
  // Until the lessons have loaded, the figures are those of the course's own record.
  if (!lessons.length) {
    const { courseNum = 0, finishCount = 0 } = course
    return { count: courseNum, percent: percentOf(finishCount, courseNum) }
  }
  const counted = lessons.filter(countsAsLesson)
  const learned = counted.filter(({ percent }) => percent === 100)
  return { count: counted.length, percent: percentOf(learned.length, counted.length) }
}

const percentOf = (part: number, whole: number) => (whole ? Math.floor((100 * part) / whole) : 0)
