/** On phones, the system handles the space bar of a keyboard itself. */
export const pressWithSpaceBar = () => {}
