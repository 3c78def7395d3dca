/*
 * Checks that the area list is requested again after a failure but only once after a success.
 */
import { expect, test, vi } from 'vitest'
import { service } from '@/framework'
import { getAreaByLevel } from '.'

test('the areas are cached after the first successful request', async () => {
  const post = vi.spyOn(service, 'postForm').mockRejectedValueOnce({ msg: '网络不太顺畅' })
  expect(await Promise.all([getAreaByLevel(), getAreaByLevel()])).toEqual([undefined, undefined])

  const areas = [{ id: 110000, name: '北京市' }]
  post.mockResolvedValue(areas)
  expect(await getAreaByLevel()).toBe(areas)
  expect(await getAreaByLevel()).toBe(areas)
  // The two simultaneous calls shared the failed request; the later two shared the successful one.
  expect(post).toHaveBeenCalledTimes(2)
})
