import type { Endpoints } from './call.ts'

export const liveRoom: Endpoints = {
  /** Nobody is on air. */
  'GET /pym-common/api/wx/get_live_room': (): string => '',
}
