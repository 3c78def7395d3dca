/*
 * Reads and writes what a user enters for health activities: the profile, activity data, punch
 * records and the tasks of a plan. Every call goes through `request`, so paths here are relative
 * to `/pym-health/api/` and answers are `unknown`.
 */
import { request } from './request'

export const queryUserInfo = (data: object) => request('get', 'auth/health/user/query/info', data)

export const saveUserInfo = (data: object) => request('postJson', 'auth/health/user/save', data)

export const saveUserDada = (data: object) =>
  request('postJson', 'auth/health/activity/user/data/save', data)

export const updateUserDada = (data: object) =>
  request('postJson', 'auth/health/activity/user/data/update', data)

/**
 * A read that is nevertheless posted as JSON, like the save and the update beside it.
 */
export const queryUserDada = (data: object) =>
  request('postJson', 'auth/health/activity/user/data/query/info', data)

export const qunchRecord = (data: object) =>
  request('postJson', 'auth/health/user/punch/record/save', data)

export const updateRecord = (data: object) =>
  request('postJson', 'auth/health/user/punch/value/update', data)

/**
 * Calls the `punch/prepare` path, while `qunchRecord` does the saving.
 */
export const queryLastQunchRecord = (data: object) =>
  request('postJson', 'auth/health/user/punch/prepare', data)

export const queryPlanMarkers = (data: object) =>
  request('postJson', 'auth/health/activity/plan/calendar/markers', data)

export const queryPlanTask = (data: object) =>
  request('postJson', 'auth/health/activity/plan/calendar/day/task/list', data)

export const addPlanTask = (data: object) =>
  request('postJson', 'auth/health/custom_task/create', data)

/**
 * A GET, whereas `addPlanTask` posts JSON to the sibling path.
 */
export const delPlanTask = (data: object) => request('get', 'auth/health/custom_task/del', data)
