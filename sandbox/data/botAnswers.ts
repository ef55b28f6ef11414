/**
 * Holds the prepared answers of the bot and picks one by matching the question against patterns.
 * `replyTo` returns the whole entry, so that the caller can wait for `after` and treat an entry
 * without text as a failure.
 */
export type BotReply = {
  about: RegExp
  /** Milliseconds until the answer is ready. */
  after: number
  /** Without a text, the bot reports a failure. */
  text?: string
}

/**
 * Each of these questions matches a different entry of `replies`, so a change to a pattern may
 * have to be repeated here.
 */
export const suggestedQuestions = [
  '护理论文怎么选题？',
  '请详细说明量性研究的完整步骤',
  '样本量怎么估算？',
]

/**
 * The order matters, as the first match wins: a question with both 选题 and 步骤 gets the short answer
 * at once, not the long one after three seconds.
 */
const replies: BotReply[] = [
  {
    about: /选题/,
    after: 0,
    text: '选题可以从临床问题出发：先记录工作中反复出现的困难，再检索近五年的文献，看看哪些问题还没有定论。一个好的选题应当具体、可行，并且对患者有实际意义。',
  },
  {
    about: /详细|步骤/,
    after: 3000,
    text: [
      '一项量性护理研究通常包括以下步骤：',
      '### 一、准备',
      [
        '1. **提出研究问题：**用 PICO 框架写清研究对象、干预措施、对照和结局指标。',
        '2. **检索文献：**至少检索两个中文数据库和两个英文数据库，记录检索式和检索日期。',
        '3. **确定研究设计：**先看能不能随机分组，见下表。',
        '4. **估算样本量：**根据主要结局指标、检验水准和把握度计算，再加上 10%～20% 的失访。',
      ].join('\n'),
      [
        '| 条件 | 研究设计 | 报告规范 |',
        '| --- | --- | --- |',
        '| 能随机分组 | 随机对照试验 | CONSORT |',
        '| 不能随机分组 | 类实验研究 | TREND |',
        '| 只想了解现状 | 横断面调查 | STROBE |',
      ].join('\n'),
      '### 二、实施',
      [
        '- 研究开始前取得医院**伦理委员会**批准，干预性研究还应完成注册。',
        '- 统一培训调查员，制定操作手册，双人录入并核对。',
        '- 先描述一般资料，再检验组间差异；报告效应量和可信区间，不要只报告 `P` 值。',
      ].join('\n'),
      '如果您告诉我具体的科室和问题，我可以帮您把第一步写得更完整。',
    ].join('\n\n'),
  },
  {
    about: /样本量/,
    after: 1000,
    text: '横断面调查常用条目数的 5～10 倍估算样本量；随机对照试验则要用预试验或文献中的均数与标准差计算，再加上 10%～20% 的失访。',
  },
  { about: /失败|出错/, after: 1000 },
]

/**
 * Used when no entry matches. Its pattern isn't tested; it only fills the required field.
 */
const anythingElse: BotReply = {
  about: /^/,
  after: 1000,
  text: '我主要解答护理科研方面的问题，例如选题、文献检索、研究设计和统计方法。您可以把问题说得再具体一些。',
}

export const replyTo = (question: string) =>
  replies.find(({ about }) => about.test(question)) ?? anythingElse
