/*
 * Serves small fixed HTML pages from a table of path, title and paragraphs. When the module loads,
 * a loop turns each row into a GET route on one router, and `drawPage` wraps the text in a
 * complete document. A new page needs only a new row.
 */
import { Router } from 'express'

/** The web pages to which the app links, on the platform's site and on others. */
const texts: [path: string, title: string, ...paragraphs: string[]][] = [
  [
    '/yhxy.html',
    '用户协议',
    '欢迎使用 Pelura。注册前请仔细阅读本协议。',
    '您应当提供真实的个人信息，并妥善保管账号和密码。课程、会议资料仅供个人学习，未经许可不得转载。',
    '平台提供的健康信息不能代替医生的诊断和治疗。',
  ],
  [
    '/yszc.html',
    '隐私政策',
    '我们只收集提供服务所必需的信息：手机号用于登录，单位和科室用于报名与学时证明。',
    '位置、相机和麦克风只在您使用相应功能时访问。您可以随时在“设置”中查询、更正信息或注销账号。',
  ],
  [
    '/vip.html',
    '会员服务协议',
    '会员有效期内可免费学习平台课程，并使用智能助手的语音通话。',
    '会员费用一经支付不予退还，到期后不自动续费。',
  ],
  ['/download.html', '下载 Pelura', '请在应用商店搜索“Pelura”。'],
  ['/goods-download.html', '下载资料', '请在应用中打开课程，下载随课资料。'],
  ['/open-app', '打开 Pelura', '如果没有自动打开，请先安装应用。'],
  ['/contribution', '学术会议投稿', '作者可在此提交论文，并查看审稿进度。'],
  ['/journal', '投稿查询', '输入稿件编号，查询审稿进度。'],
  ['/follow-up', '随访', '本次填写已保存，请按约定时间填写下一部分。'],
  // Office programs also open HTML pages that are named like their own files.
  ['/documents/slides.ppt', '翻身与减压', '每两小时翻身一次，骨突处垫软枕。'],
  ['/documents/scores.xls', 'Braden 评分表', '感觉、潮湿、活动、移动、营养、摩擦。'],
  ['/policy', '上门护理保险', '本保单自护士到达起生效，保障服务过程中的人身意外和第三者责任。'],
  ['/op/view.aspx', '文档预览', 'Word、Excel 和 PowerPoint 文件在此显示。'],
]

export const pages = Router()

/**
 * Neither argument is escaped: `content` must already be HTML, and `title` goes into both the tab
 * and the heading.
 */
export const drawPage = (title: string, content: string) =>
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title><style>body{max-width:640px;margin:24px auto;padding:0 20px;font:16px/1.8 sans-serif;color:#1f1f39}</style><h1>${title}</h1>${content}`

for (const [path, title, ...paragraphs] of texts) {
  const content = paragraphs.map((text) => `<p>${text}</p>`).join('')
  // The second pattern also accepts anything below the path, so `/policy` and `/policy/12` get the
  // same page.
  pages.get([path, `${path}/{*rest}`], (_, response) => {
    // Express labels a text as HTML, even for a path that ends in `.ppt`.
    response.send(drawPage(title, content))
  })
}
