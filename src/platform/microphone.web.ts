/** The browser asks by itself, as soon as a page records. */
export const hasMicrophone = async () => true
export const askForMicrophone = async () => true
