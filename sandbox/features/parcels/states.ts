/*
 * Names the states of a parcel and serves them as a list for the app.
 */
import type { requestTransportStates } from '@/service/aftersale'
import type { Answer, Endpoints } from '../../gateway/call.ts'

/** By the code of a parcel's state. */
export const logisticsStateNames: Record<string, string> = {
  0: '暂无轨迹',
  10: '待揽收',
  1: '已揽收',
  2: '运输中',
  204: '到达转运中心',
  201: '到达派件城市',
  205: '到达派件网点',
  202: '派件中',
  211: '待取件',
  3: '已签收',
  311: '快递柜或驿站签收',
  4: '问题件',
}

/**
 * Integer-like keys are listed in ascending order, so 10 comes after 4, however the table above is
 * arranged.
 */
export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/transport/transport_state_ex': (): Answer<
    typeof requestTransportStates
  > => Object.entries(logisticsStateNames).map(([value, name]) => ({ value, name })),
}
