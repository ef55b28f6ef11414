/** Phones press what is chosen by themselves. */
export const pressWithSpaceBar = () => {}
