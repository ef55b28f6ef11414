const tagColors = (weight: string) =>
  ({
    info: { bg: `rgba(191, 200, 219, ${weight})`, text: '#8A9ABC' },
    primary: { bg: `rgba(65, 160, 255, ${weight})`, text: '#41A0FF' },
    warn: { bg: `rgba(255, 142, 79, ${weight})`, text: '#FF8E4F' },
    success: { bg: `rgba(0, 203, 203, ${weight})`, text: '#00B3BA' },
    danger: { bg: `rgba(248, 124, 146, ${weight})`, text: '#F87C92' },
  }) as const

const black = '#1F1F39'

export const theme = {
  primaryColor: '#00CBCB',
  warnColor: '#FF8E4F',
  dangerColor: '#F87C92',
  white: '#ffffff',
  /** For text. */
  black,
  /** For less important text, such as a time or a place. */
  slate: '#5F6C8A',
  /** For placeholders. */
  hint: '#656F7B',
  /** For small text that the user must not overlook. */
  warnText: '#B34700',
  grey: '#9FA9B4',
  backgroundColor: '#f7f8f9',
  red: '#FF3B1D',
  dark: '#0B0B17',
  disabledColor: 'rgba(173, 181, 189, 0.5)',
  /** For lines between rows, and around tables. */
  line: '#E6E9EF',
  /** For the borders of buttons, checkboxes and empty pictures. */
  outline: '#BFC8DB',
  /** For the borders of form fields. */
  fieldBorder: '#DDE2EB',
  /** Font sizes with their line heights: `{ ...theme.text.small, color }`. */
  text: {
    /** Below icons, and in badges. */
    tiny: { fontSize: 11, lineHeight: 16 },
    /** For less important text. */
    small: { fontSize: 12, lineHeight: 18 },
    normal: { fontSize: 14, lineHeight: 20 },
    /** For rows that can be pressed, titles of dialogs, and long texts. */
    large: { fontSize: 16, lineHeight: 24 },
    title: { fontSize: 18, lineHeight: 26 },
    /** For the most important figure of a page. */
    huge: { fontSize: 24, lineHeight: 32 },
  },
  /** For text fields: `{ ...theme.input, flex: 1 }`. With a smaller font, phones zoom into the field. */
  input: { color: black, fontSize: 16 },
  /** The colours of tags. */
  typeColor: tagColors('0.2'),
  /** The same colours, with another opacity of the background: 5 means 50 %. */
  getTypeColorByWeight: (weight = 2) => tagColors(`.${weight}`),
}
