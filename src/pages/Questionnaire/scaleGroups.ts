export type ScaleGroup = {
  /** Also the name under which the device stores the answers. */
  key: string
  title: string
  /** The id under which the server stores the answers. */
  meetId: string
  scales: { code: string; title: string }[]
}

const scaleGroups: readonly ScaleGroup[] = [
  {
    key: 'FORMDATA_51FORM',
    title: '健康状况自评表',
    meetId: '51FORM',
    scales: [
      { code: 'KY_51FORM_KPS', title: '远期生活质量评估' },
      { code: 'KY_51FORM_MDASI', title: '安德森症状量表' },
      { code: 'KY_51FORM_EORTC', title: '癌症生活质量核心量表' },
      { code: 'KY_51FORM_SNOT-22', title: '鼻腔鼻窦结局测试' },
      { code: 'KY_51FORM_ADL', title: '日常生活能力量表' },
    ],
  },
  {
    key: 'PFDIFORM',
    title: '盆腔脏器脱垂术后随访',
    meetId: 'PFDIFORM',
    scales: [
      { code: 'KY_PFDI_FORM_MAIN', title: '盆底功能障碍问卷' },
      { code: 'KY_PFDI_FORM_SAS', title: '焦虑抑郁自评' },
      { code: 'KY_PFDI_FORM_MYD', title: '满意度' },
    ],
  },
]

/** `name` comes from a link, so it may be unknown. */
export const findScaleGroup = (name: string) => scaleGroups.find(({ key }) => key === name)
