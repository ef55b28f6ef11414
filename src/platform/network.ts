/*
 * Tells whether the device is offline, and calls back on network changes that leave it connected.
 */
import { addNetworkStateListener, useNetworkState } from 'expo-network'

/**
 * A state that isn't known yet counts as online.
 */
export const useIsOffline = () => useNetworkState().isConnected === false

export const onNetworkBack = (listener: () => void) =>
  addNetworkStateListener(({ isConnected }) => isConnected && listener())
