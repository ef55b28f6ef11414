import { useNetworkState } from 'expo-network'

/** Whether the device has no connection at all. */
export const useIsOffline = () => useNetworkState().isConnected === false
