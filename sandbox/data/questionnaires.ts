/*
 * Defines sample forms as plain data and lists them under ids and names. In a schema, `form` holds
 * the fields in order, while `rules`, `relatedList` and `initialValues` refer to them by `name`,
 * so a renamed field must be renamed there and in the expressions too. Small helpers build the
 * repeated parts, such as choices and the rule for a required field. The ward picker of the
 * admission form reads `name` as label and `id` as value, which are the keys of the ward entries
 * at the end.
 */
import type { FormItem, FormSchema } from '@/services/formRecord'

/**
 * The id is a text, unlike the numeric ids of the wards. Several entries may share one schema
 * object.
 */
type Questionnaire = { id: string; formName: string; schema: FormSchema }

/**
 * Returns a list with one rule, not a boolean. The list can serve as all the rules of a field, or
 * be spread before further ones, as for the temperature, which must also lie between 34 and 43.
 */
const isRequired = (message: string) => [{ required: true, message, trigger: ['blur', 'change'] }]
/**
 * Splits at spaces, so a label can't contain one. The label is also the stored value: '是 否' gives
 * the values '是' and '否'. Conditions and initial values therefore compare with the visible words.
 * Whoever rewords '不满意' or '无' must also change the `relatedList` that mentions it, and '步行' is an
 * initial value as well.
 */
const options = (labels: string) => labels.split(' ').map((label) => ({ label, value: label }))

/** A form with every kind of field. */
const admission: FormSchema = {
  formCfg: { isNeedLogin: 'Y' },
  form: [
    { name: 'about', type: 'divider', label: '基本情况', fontLevel: 'h4-n-l', align: 'left' },
    {
      name: 'userName',
      type: 'input',
      label: '责任护士',
      required: true,
      placeholder: '请输入姓名',
    },
    {
      name: 'patient',
      type: 'input',
      label: '患者姓名',
      required: true,
      placeholder: '请输入姓名',
    },
    { name: 'sex', type: 'slot', slotName: 'SEX_SLOT', label: '性别', required: true },
    {
      name: 'pregnant',
      type: 'radio',
      label: '是否妊娠',
      arrangeStyle: 'row',
      options: options('是 否'),
    },
    {
      name: 'ward',
      type: 'picker',
      label: '入院科室',
      required: true,
      placeholder: '请选择科室',
      action: { url: '/dynamicForm/wards', method: 'get', label: 'name', value: 'id' },
    },
    {
      name: 'nation',
      type: 'picker',
      label: '民族',
      placeholder: '请选择民族',
      action: { url: '/local/nation', method: 'local' },
    },
    {
      name: 'admitted',
      type: 'date',
      label: '入院日期',
      required: true,
      placeholder: '请选择日期',
    },
    { name: 'at', type: 'time', label: '入院时间', placeholder: '请选择时间' },
    {
      name: 'way',
      type: 'action-sheet',
      label: '入院方式',
      placeholder: '请选择',
      options: options('步行 轮椅 平车'),
    },
    {
      name: 'home',
      type: 'cascader',
      label: '籍贯',
      placeholder: '请选择省市区',
      action: 'LOCAL_ADDRESS',
      level: 2,
    },
    { name: 'address', type: 'slot', slotName: 'ADDRESS_DETAIL_SLOT', label: '现住址' },

    { name: 'body', type: 'divider', label: '身体状况', fontLevel: 'h4-n-l', align: 'left' },
    {
      name: 'temperature',
      type: 'input',
      label: '体温（℃）',
      required: true,
      inputType: 'number',
      valueType: 'number',
      placeholder: '请输入体温',
    },
    {
      name: 'height',
      type: 'input',
      label: '身高（米）',
      inputType: 'number',
      valueType: 'number',
      placeholder: '请输入身高',
    },
    {
      name: 'weight',
      type: 'input',
      label: '体重（公斤）',
      inputType: 'number',
      valueType: 'number',
      placeholder: '请输入体重',
    },
    {
      name: 'bmi',
      type: 'input',
      label: '体重指数',
      placeholder: '按身高和体重计算',
      valueExpr: 'weight / (height * height) * 10 // 1 / 10',
    },
    { name: 'pain', type: 'slider', label: '疼痛评分', min: 0, max: 10, step: 1 },
    {
      name: 'allergies',
      type: 'checkbox',
      label: '过敏史',
      options: options('青霉素 头孢 碘 花粉 无'),
    },
    {
      name: 'reaction',
      type: 'textarea',
      label: '过敏反应',
      rows: 3,
      maxlength: 200,
      placeholder: '请描述过敏时的表现',
    },
    {
      name: 'risks',
      type: 'picker',
      label: '护理风险',
      multiple: true,
      multipleMax: 3,
      sortable: true,
      placeholder: '按轻重选择，最多三项',
      options: options('跌倒 压疮 误吸 走失 导管滑脱 深静脉血栓'),
    },

    { name: 'papers', type: 'divider', label: '附件与签名', fontLevel: 'h4-n-l', align: 'left' },
    {
      name: 'photos',
      type: 'upload',
      label: '皮肤照片',
      accept: 'image/*',
      fileNum: 3,
      fileSize: 5120,
      tipInfo: '最多三张，每张不超过 5M',
    },
    { name: 'signature', type: 'sign', label: '护士签名', required: true },
  ],
  initialValues: { userName: '', way: '步行' },
  relatedList: {
    '@expr': { reaction: "allergies && !(allergies contains '无')" },
    pregnant: { sex: '女' },
  },
  rules: {
    userName: isRequired('请输入责任护士'),
    patient: isRequired('请输入患者姓名'),
    sex: isRequired('请选择性别'),
    pregnant: isRequired('请选择是否妊娠'),
    ward: isRequired('请选择入院科室'),
    admitted: isRequired('请选择入院日期'),
    temperature: [
      ...isRequired('请输入体温'),
      { min: 34, max: 43, type: 'number', message: '体温应在 34 到 43 ℃ 之间' },
    ],
    reaction: isRequired('请描述过敏反应'),
    signature: isRequired('请签名'),
  },
}

/** This form needs no login: patients open it by a link, for example. */
const satisfaction: FormSchema = {
  form: [
    {
      name: 'branch',
      type: 'action-sheet',
      label: '所在科室',
      required: true,
      placeholder: '请选择',
      options: options('心血管内科 急诊科 儿科'),
    },
    {
      name: 'score',
      type: 'radio',
      label: '您对护理服务满意吗？',
      required: true,
      options: options('满意 一般 不满意'),
    },
    {
      name: 'reason',
      type: 'textarea',
      label: '哪里需要改进？',
      rows: 3,
      placeholder: '请告诉我们',
    },
  ],
  initialValues: { score: '' },
  relatedList: { reason: { '@relType': 'OR', score: '不满意' } },
  rules: { branch: isRequired('请选择所在科室'), score: isRequired('请选择满意度') },
}

/**
 * The order matters: the position becomes part of the field name, and the two daily totals add up
 * positions 6 and 7, the last two entries here. The pulse at 13:00 is `sign1_13_`, and the first
 * total starts with `sign6_0_ + sign6_1_`. The closing underscore keeps one name from being the
 * beginning of another, as `sign6_1` would be of `sign6_12`. A new figure inserted before the last
 * two would make the totals add up the wrong columns.
 */
const signs = ['体温', '脉搏', '呼吸', '收缩压', '舒张压', '血氧', '入量', '出量']

/**
 * Each text is both the label and the name of its field, so the texts must differ from each other
 * and from the other field names. With 24 × 8 figures and two totals, these six make 200 fields;
 * the 24 hourly dividers are extra.
 */
const notes = ['饮食', '睡眠', '用药', '病情变化', '护理措施', '交班重点']

/** A very long form with 200 fields: eight figures for each hour, two sums and six notes. */
const day: FormSchema = {
  form: [
    ...Array.from({ length: 24 }, (_, hour): FormItem[] => [
      { name: `hour${hour}`, type: 'divider', label: `${hour}:00`, align: 'left' },
      ...signs.map(
        (label, index): FormItem => ({
          name: `sign${index}_${hour}_`,
          type: 'input',
          inputType: 'number',
          valueType: 'number',
          label: `${hour}:00 ${label}`,
        }),
      ),
    ]).flat(),
    ...['入量', '出量'].map(
      (label, index): FormItem => ({
        name: `total${index}`,
        type: 'input',
        label: `全天${label}`,
        valueExpr: Array.from({ length: 24 }, (_, hour) => `sign${index + 6}_${hour}_`).join(' + '),
      }),
    ),
    ...notes.map((label): FormItem => ({ name: label, type: 'textarea', label })),
  ],
}

/**
 * One object serves all the forms named in `others`, so a change to it shows in each of them. The
 * key in `rules` must equal the field's `name`.
 */
const short: FormSchema = {
  formCfg: { isNeedLogin: 'Y' },
  form: [
    {
      name: 'opinion',
      type: 'textarea',
      label: '您的意见',
      required: true,
      rows: 4,
      placeholder: '请输入',
    },
  ],
  rules: { opinion: isRequired('请输入您的意见') },
}

/**
 * Separated by spaces, so a name can't contain one. The position of a name decides its id.
 */
const others =
  '手卫生依从性自查 夜班疲劳程度调查 静脉输液操作自评 护理文书书写自查 职业防护知识调查 新入职护士培训反馈 专科护士进修意向 病区环境满意度 交接班质量自查 护士心理健康关怀问卷'

/**
 * Ids continue after the three forms written out here: the first name in `others` gets '4' and the
 * tenth gets '13'. If another form is written out, raise the 4 below, or two entries will share an
 * id.
 */
export const questionnaires: Questionnaire[] = [
  { id: '1', formName: '入院护理评估单', schema: admission },
  { id: '2', formName: '住院患者满意度调查', schema: satisfaction },
  { id: '3', formName: '24 小时生命体征记录单', schema: day },
  ...others
    .split(' ')
    .map((formName, index) => ({ id: String(index + 4), formName, schema: short })),
]

/** The choices of a field that loads them from the server. */
export const wards = [
  '心血管内科',
  '呼吸内科',
  '神经外科',
  '急诊科',
  '儿科',
  '妇产科',
  '重症医学科',
].map((name, index) => ({ id: 101 + index, name, beds: 40 }))
