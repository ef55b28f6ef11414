/*
 * Asks for the location permission, reads the position once and queries the map service.
 */
import Geolocation from '@react-native-community/geolocation'
import { requestForegroundPermissionsAsync } from 'expo-location'
import { type LocationPermission, type Position, readPosition } from './position'

export async function askForLocation(): Promise<LocationPermission> {
  const { granted, canAskAgain } = await requestForegroundPermissionsAsync()
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

/**
 * Doesn't ask for the permission itself, so `askForLocation` has to come first.
 */
export function getCurrentPosition(): Promise<Position> {
  // Most phones in China lack the Google services that the other location providers need.
  Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'android' })
  return readPosition(Geolocation)
}

export async function askMap(url: string): Promise<unknown> {
  // The 10 seconds include reading the body. After them, or if the body isn't JSON, the promise
  // rejects.
  const reply = await fetch(url, { signal: AbortSignal.timeout(10_000) })
  return reply.json()
}
