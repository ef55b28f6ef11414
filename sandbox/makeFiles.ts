import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from '@playwright/test'
import { findChromium } from '../scripts/chromium'
import { main } from '../scripts/run'
import { startSandbox } from './server'

/*
 * Creates some of the files in `files`: PNG pictures for programs that can't show SVG, a PDF and a Word
 * document. After a change, run `npx tsx sandbox/makeFiles.ts` and commit the new files.
 */

const pictures = [
  { name: 'share', drawing: 'icon-heart-0', width: 96, height: 96 },
  { name: 'avatar', drawing: 'avatar-people-0', width: 160, height: 160 },
  { name: 'guide', drawing: 'journal-clipboard-0', width: 300, height: 405 },
]

const title = '住院患者跌倒预防与管理规范'
const chapters = [
  ['一、适用范围', '本规范适用于全院各病区的住院患者，由责任护士执行，护士长督查。'],
  [
    '二、风险评估',
    '患者入院后两小时内完成首次评估。手术后、转科后、用药调整后以及病情变化时重新评估。高风险患者每天评估一次。',
  ],
  [
    '三、预防措施',
    '保持地面干燥，夜间开小夜灯；呼叫铃放在伸手可及处；高风险患者下床须有人陪同；向患者和家属讲解“起床三个半分钟”。',
  ],
  [
    '四、跌倒后的处理',
    '先评估意识、疼痛和活动度，不要急于搬动；通知医生，测量生命体征；二十四小时内上报不良事件，并在一周内完成讨论。',
  ],
]

/** Word also opens RTF files. They write each character as a number. */
const asRtf = (text: string) =>
  `{\\rtf1\\ansi ${[...text].map((letter) => (letter === '\n' ? '\\par ' : `\\u${letter.charCodeAt(0)}?`)).join('')}}`

main(async () => {
  const files = join(__dirname, 'files')
  for (const folder of ['pictures', 'documents'])
    mkdirSync(join(files, folder), { recursive: true })

  const { port, close } = await startSandbox({ port: 0 })
  const browser = await chromium.launch({ executablePath: findChromium(), chromiumSandbox: false })
  const page = await browser.newPage()
  for (const { name, drawing, width, height } of pictures) {
    await page.setViewportSize({ width, height })
    await page.goto(`http://localhost:${port}/pictures/${drawing}.svg`)
    await page.screenshot({ path: join(files, 'pictures', `${name}.png`), omitBackground: true })
  }

  const text = chapters.map(([heading, rules]) => `<h2>${heading}</h2><p>${rules}</p>`).join('')
  // Bold headings need a second Chinese font, which would double the size of the file.
  const style =
    '<style>* { font: 16px/1.7 "Noto Sans CJK SC", sans-serif } h1 { font-size: 24px }</style>'
  await page.goto('about:blank')
  await page.setContent(`<title>${title}</title>${style}<h1>${title}</h1>${text}`)
  await page.pdf({
    path: join(files, 'documents/guide.pdf'),
    format: 'A5',
    margin: { top: '20mm', bottom: '20mm', left: '15mm', right: '15mm' },
  })
  const word = asRtf([title, ...chapters.flat()].join('\n'))
  writeFileSync(join(files, 'documents/guide.doc'), word)

  await browser.close()
  await close()
})
