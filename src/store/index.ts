import { combineReducers, configureStore, type EnhancedStore, type Reducer } from '@reduxjs/toolkit'
import { useDispatch as useReduxDispatch, useSelector as useReduxSelector } from 'react-redux'
import { USER_LOGOUT } from '@/services/auth'
import type { Dispatch } from '@/services/request'
import { type State, slices } from '@/services/slices'
import { createMiddlewares } from './middlewares'

const allSlices = combineReducers(slices)

/** Signing out resets every slice. */
const reducer: Reducer<State> = (state, action) =>
  allSlices(action.type === USER_LOGOUT ? undefined : state, action)

type Store = Omit<EnhancedStore<State>, 'dispatch'> & { dispatch: Dispatch }

export const createStore = (): Store =>
  configureStore({
    reducer,
    // `serializableCheck` allows only plain data in actions, but ours contain functions and errors.
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(createMiddlewares()),
  })

export const store = createStore()

/** Dispatching a request returns a promise of its result. */
export const useDispatch: () => Dispatch = useReduxDispatch

export const useSelector = useReduxSelector.withTypes<State>()
