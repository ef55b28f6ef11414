import { useWindowDimensions } from 'react-native'

/** On a wide window the app is a column, as wide as a large phone. */
export const PAGE_WIDTH = 480

/** How wide a page is, for what has to know before it is drawn. */
export const usePageWidth = () => Math.min(useWindowDimensions().width, PAGE_WIDTH)
