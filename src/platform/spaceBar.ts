/** On phones, the system does this itself. */
export const pressWithSpaceBar = () => {}
