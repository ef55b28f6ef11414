/*
 * Maps the name of each exam screen to its header options and to a function that imports its page.
 * A page's module is requested when that function is called, so listing a screen here loads no
 * page code. Most titles are fixed texts. The title of `ExamDetail` depends on the route's
 * parameters, and `Result` puts nothing on the left of its header.
 */
import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { ExamScreens } from '@/routes/routes'

/** Exams, practice and battles. */
export default featureNavigator<ExamScreens>({
  Mine: { options: { title: '在线考试' }, screen: () => import('./Mine') },
  Introduce: { options: { title: '考试须知' }, screen: () => import('./Introduce') },
  Result: {
    options: { title: '考核结果', headerLeft: () => null },
    screen: () => import('./Result'),
  },
  ResultDetail: { options: { title: '答题详情' }, screen: () => import('./ResultDetail') },
  MineQuestion: { options: { title: '我的题库' }, screen: () => import('./MineQuestion') },
  PracticeRecord: { options: { title: '练习记录' }, screen: () => import('./PracticeRecord') },
  MockExam: { options: { title: '随机练习' }, screen: () => import('./MockExam') },
  QuestionDetail: { options: { title: '题型训练' }, screen: () => import('./QuestionDetail') },
  RealExam: { options: { title: '在线考核' }, screen: () => import('./RealExam') },
  ExamDetail: {
    // One page serves several kinds of paper, so the title is worked out from the route: "MOCK"
    // gives 模拟考试, and every other type gives 在线考核. The screen must be opened with params, since
    // `type` is read from them directly.
    options: ({ route }) => ({ title: route.params.type === 'MOCK' ? '模拟考试' : '在线考核' }),
    screen: () => import('./Detail'),
  },
  Qrcode: { options: { title: '扫码考试' }, screen: () => import('./Qrcode') },
  Admin: { options: { title: '考官试卷' }, screen: () => import('./Admin') },
  AdminQrcode: { options: { title: '考官试卷' }, screen: () => import('./AdminQrcode') },
  MineScore: { options: { title: '查询成绩' }, screen: () => import('./MineScore') },
  ScoreDetail: { options: { title: '成绩详情' }, screen: () => import('./ScoreDetail') },
  BattleRoom: { options: { title: '多人作战' }, screen: () => import('./BattleRoom') },
  CreateRoom: { options: { title: '新建作战' }, screen: () => import('./CreateRoom') },
  RoomDetail: {
    options: { ...defaultScreenOptions, title: '作战详情' },
    screen: () => import('./RoomDetail'),
  },
  Ranking: { options: { title: '排行榜' }, screen: () => import('./Ranking') },
})
