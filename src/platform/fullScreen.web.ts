/** WeChat's browser lets no page turn the screen: what fills it has to be drawn turned. */
export const doesScreenTurn = false

export const takeWholeScreen = () => () => {}
