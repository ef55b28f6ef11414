/*
 * Keeps the user's position, the permission to read it and a loading flag in one reducer. An
 * attempt starts with `setLocationLoading(true)`, which resets the whole state; permission and
 * position are stored after that, and `setLocationLoading(false)` clears just the flag. Either a
 * position or a message may be stored, and both end up in the same shape.
 */
import { createReducer } from '@reduxjs/toolkit'
import { actionCreator } from './request'

/** If the position is unknown, the coordinates are empty strings. */
export type CurrentPosition = {
  /** What the address line shows. */
  text: string
  latitude: number | ''
  longitude: number | ''
  country?: string
  province?: string
  city?: string
  district?: string
  township?: string
  street?: string
  streetNumber?: string
  formattedAddress?: string
  businessAreas?: { title: string }[] | ''
}

/**
 * Fills each field besides `text` with an empty string, so a message replaces an earlier position
 * completely and no old city or coordinates remain beside it.
 */
const unlocated = (text: string): CurrentPosition => ({
  text,
  latitude: '',
  longitude: '',
  country: '',
  province: '',
  city: '',
  district: '',
  township: '',
  street: '',
  streetNumber: '',
  formattedAddress: '',
  businessAreas: '',
})

const initialState = {
  locationLoading: false,
  hasLocationPermission: false,
  currentPosition: unlocated('定位中'),
}

const SET_LOCATION_LOADING = actionCreator('location', 'SET_LOCATION_LOADING')
const SET_LOCATION_LOADED = actionCreator('location', 'SET_LOCATION_LOADED')
const SET_HAS_LOCATION_PERMISSION = actionCreator<{ granted: boolean }>(
  'location',
  'SET_HAS_LOCATION_PERMISSION',
)
const SET_CURRENT_LOCATION = actionCreator<{ position: CurrentPosition }>(
  'location',
  'SET_CURRENT_LOCATION',
)

export const setLocationLoading = (isLoading: boolean) =>
  isLoading ? SET_LOCATION_LOADING({}) : SET_LOCATION_LOADED({})

export const setHasLocationPermission = (granted: boolean) =>
  SET_HAS_LOCATION_PERMISSION({ granted })

/** `position` may be a message that says why the position is unknown. */
export const setCurrentLocation = (position: CurrentPosition | string) =>
  SET_CURRENT_LOCATION({
    position: typeof position === 'string' ? unlocated(position) : position,
  })

export const location = createReducer(initialState, (on) => {
  // Spreads `initialState`, not the current state, so a permission stored before this action is
  // lost and has to be set again afterwards.
  on.addCase(SET_LOCATION_LOADING, () => ({ ...initialState, locationLoading: true }))
  on.addCase(SET_LOCATION_LOADED, (state) => {
    state.locationLoading = false
  })
  on.addCase(SET_HAS_LOCATION_PERMISSION, (state, { granted }) => {
    state.hasLocationPermission = granted
  })
  on.addCase(SET_CURRENT_LOCATION, (state, { position }) => {
    state.currentPosition = position
  })
})
