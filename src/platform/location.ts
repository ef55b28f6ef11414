import Geolocation from '@react-native-community/geolocation'
import { requestForegroundPermissionsAsync } from 'expo-location'
import { type LocationPermission, type Position, readPosition } from './position'

export async function askForLocation(): Promise<LocationPermission> {
  const { granted, canAskAgain } = await requestForegroundPermissionsAsync()
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

export function getCurrentPosition(): Promise<Position> {
  // Most phones in China have no Google services, on which other ways to a position rest.
  Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'android' })
  return readPosition(Geolocation)
}

/** Asks the map service, which answers with a record. */
export async function askMap(address: string): Promise<unknown> {
  const reply = await fetch(address, { signal: AbortSignal.timeout(10_000) })
  return reply.json()
}
