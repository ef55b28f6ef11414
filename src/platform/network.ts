import { addNetworkStateListener, useNetworkState } from 'expo-network'

/** Whether the device has no connection at all. */
export const useIsOffline = () => useNetworkState().isConnected === false

export const onNetworkBack = (listener: () => void) =>
  addNetworkStateListener(({ isConnected }) => isConnected && listener())
