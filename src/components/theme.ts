const tagColors = (weight: string) =>
  ({
    info: { bg: `rgba(191, 200, 219, ${weight})`, text: '#8A9ABC' },
    primary: { bg: `rgba(65, 160, 255, ${weight})`, text: '#41A0FF' },
    warn: { bg: `rgba(255, 142, 79, ${weight})`, text: '#FF8E4F' },
    success: { bg: `rgba(0, 203, 203, ${weight})`, text: '#00B3BA' },
    danger: { bg: `rgba(248, 124, 146, ${weight})`, text: '#F87C92' },
  }) as const

const black = '#1F1F39'

/** The colours and letters that all screens share. */
export const theme = {
  primaryColor: '#00CBCB',
  warnColor: '#FF8E4F',
  dangerColor: '#F87C92',
  white: '#ffffff',
  /** Text. */
  black,
  /** Text beside it: a time, a place, a hint. */
  slate: '#5F6C8A',
  /** In an empty field: what belongs there. */
  hint: '#656F7B',
  /** What she must not overlook, in small letters. */
  warnText: '#B34700',
  grey: '#9FA9B4',
  /** The page behind cards and lists. */
  backgroundColor: '#f7f8f9',
  red: '#FF3B1D',
  dark: '#0B0B17',
  disabledColor: 'rgba(173, 181, 189, 0.5)',
  /** Between rows, and around a table. */
  line: '#E6E9EF',
  /** Around a plain button, a box to tick, a place for a picture. */
  outline: '#BFC8DB',
  /** Around what she types or picks. */
  fieldBorder: '#DDE2EB',
  /** The sizes of letters, each with the height of its lines: `{ ...theme.text.small, color }`. */
  text: {
    /** Under an icon, on a corner. */
    tiny: { fontSize: 11, lineHeight: 16 },
    /** Beside the main text: a time, a place, a hint. */
    small: { fontSize: 12, lineHeight: 18 },
    normal: { fontSize: 14, lineHeight: 20 },
    /** Rows that are pressed, titles of dialogs, what is read at length. */
    large: { fontSize: 16, lineHeight: 24 },
    title: { fontSize: 18, lineHeight: 26 },
    /** A figure that says it all. */
    huge: { fontSize: 24, lineHeight: 32 },
  },
  /** Text inputs: `{ ...theme.input, flex: 1 }`. Phones zoom in on those with smaller letters. */
  input: { color: black, fontSize: 16 },
  /** A tag's colours by its type. */
  typeColor: tagColors('0.2'),
  /** The same over a stronger or weaker background: 5 is half as strong as the text. */
  getTypeColorByWeight: (weight = 2) => tagColors(`.${weight}`),
}
