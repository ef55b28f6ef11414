/** Which browser the web build runs in. The apps run in none. */
export const isWeChat = () => false
export const isWeapp = () => false
export const isWebAndroid = () => false
export const isWebIOS = () => false
