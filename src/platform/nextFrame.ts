/** The apps draw and store in parallel, so they don't have to wait. */
export const nextFrame = async () => {}
