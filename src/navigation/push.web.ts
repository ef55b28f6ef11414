/** A web page in WeChat gets no notifications. */
export const useAppPush = () => {}
