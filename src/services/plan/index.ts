import { createReducer } from '@reduxjs/toolkit'
import { actionCreator } from '../request'
import type { PlanRange } from './plans'

/** `range`: the user's choice on the filter pages, until the plan's form has taken it over. */
type PlanState = { range?: PlanRange }
const initialState: PlanState = {}

export const SET_RANGE = actionCreator<{ range?: PlanRange }>('plan', 'SET_RANGE')

export const plan = createReducer(initialState, (on) => {
  on.addCase(SET_RANGE, (_, { range }) => ({ range }))
})
