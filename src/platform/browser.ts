/** Where the web build runs. In the apps, all of these are false. */
export const isWeChat = () => false
export const isWeapp = () => false
export const isWebAndroid = () => false
export const isWebIOS = () => false
