import { lockAsync, OrientationLock } from 'expo-screen-orientation'

/** A phone in a nurse's pocket turns a lot; the screens don't. */
export const lockPortrait = () => lockAsync(OrientationLock.PORTRAIT_UP)
export const lockLandscape = () => lockAsync(OrientationLock.LANDSCAPE)
