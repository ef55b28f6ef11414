/** WeChat's browser doesn't let a page rotate the screen, so the video itself is drawn rotated. */
export const doesScreenTurn = false

export const takeWholeScreen = () => () => {}
