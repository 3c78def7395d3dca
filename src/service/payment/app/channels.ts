import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { getPayChannels as requestChannels } from '../../pay'
import type { PayChannel, PayChannelQuery } from '../../pay'

/** Never rejects: after a failure the user has seen its message, and the list is empty. */
export async function getPayChannels(query: PayChannelQuery): Promise<PayChannel[]> {
  try {
    return (await requestChannels({ ...query, busSource: query.busSource ?? '' })) ?? []
  } catch (failure) {
    const { msg } = failure as Failure
    if (msg) void $toast(msg)
    return []
  }
}
