/*
 * Joins the route tables of the schedule modules into one list, removing one level of nesting.
 */
import { applications } from './applications'
import { department } from './department'
import { shifts } from './shifts'
import { statistics } from './statistics'
import { weeks } from './weeks'
import { wishes } from './wishes'

export const schedule = [department, shifts, weeks, wishes, applications, statistics].flat()
