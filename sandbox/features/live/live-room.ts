import type { getLiveRoomId } from '@/service/home'
import type { Answer, Endpoints } from '../../gateway/call.ts'

export const endpoints: Endpoints = {
  /** No live room is on air. */
  'GET /pym-common/api/wx/get_live_room': (): Answer<typeof getLiveRoomId> => '',
}
