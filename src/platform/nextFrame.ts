/** The apps draw and store beside each other: nothing waits. */
export const nextFrame = async () => {}
