const tagColors = (weight: string) =>
  ({
    info: { bg: `rgba(191, 200, 219, ${weight})`, text: '#8A9ABC' },
    primary: { bg: `rgba(65, 160, 255, ${weight})`, text: '#41A0FF' },
    warn: { bg: `rgba(255, 142, 79, ${weight})`, text: '#FF8E4F' },
    success: { bg: `rgba(0, 203, 203, ${weight})`, text: '#00B3BA' },
    danger: { bg: `rgba(248, 124, 146, ${weight})`, text: '#F87C92' },
  }) as const

/** The colours that all screens share. */
export const theme = {
  primaryColor: '#00CBCB',
  warnColor: '#FF8E4F',
  dangerColor: '#F87C92',
  white: '#ffffff',
  /** Text. */
  black: '#1F1F39',
  /** Text beside it: a time, a place, a hint. */
  slate: '#72809F',
  grey: '#9FA9B4',
  /** The page behind cards and lists. */
  backgroundColor: '#f7f8f9',
  red: '#FF3B1D',
  dark: '#0B0B17',
  disabledColor: 'rgba(173, 181, 189, 0.5)',
  /** A tag's colours by its type. */
  typeColor: tagColors('0.2'),
  /** The same over a stronger or weaker background: 5 is half as strong as the text. */
  getTypeColorByWeight: (weight = 2) => tagColors(`.${weight}`),
}
