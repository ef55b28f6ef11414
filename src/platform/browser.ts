/**
 * These questions concern browsers, so `isWebAndroid` is false here even on an Android phone.
 */
export const isWeChat = () => false
export const isWeapp = () => false
export const isWebAndroid = () => false
export const isWebIOS = () => false
