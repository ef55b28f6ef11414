import { combineReducers, configureStore, type EnhancedStore, type Reducer } from '@reduxjs/toolkit'
import { useDispatch as useReduxDispatch, useSelector as useReduxSelector } from 'react-redux'
import { USER_LOGOUT } from '@/services/auth'
import type { Dispatch } from '@/services/request'
import { type State, slices } from '@/services/slices'
import { createMiddlewares } from './middlewares'

const allSlices = combineReducers(slices)

/** Signing out leaves nothing behind: every slice starts again. */
const reducer: Reducer<State> = (state, action) =>
  allSlices(action.type === USER_LOGOUT ? undefined : state, action)

type Store = Omit<EnhancedStore<State>, 'dispatch'> & { dispatch: Dispatch }

export const createStore = (): Store =>
  configureStore({
    reducer,
    // Actions carry functions and failures; the checks of the defaults are for plain data.
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(createMiddlewares()),
  })

export const store = createStore()

/** Sends a request or any other action; a request's dispatch returns its typed promise. */
export const useDispatch: () => Dispatch = useReduxDispatch

export const useSelector = useReduxSelector.withTypes<State>()
