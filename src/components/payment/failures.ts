import { quietFailure } from '@/framework/hooks'
import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'

/** A failure without a message is written out: the user must learn that nothing was paid. */
export function toastFailure(failure: Failure) {
  if (failure !== quietFailure) void $toast(failure.msg || JSON.stringify(failure))
}
