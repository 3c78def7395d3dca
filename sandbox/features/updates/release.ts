import type { getLatestVersion } from '@/service/app-version'
import { version } from '../../../package.json'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'

/** How many updates have been published, and how the last one is offered, if at all. */
export const release = table('release', (): { count: number; offer?: string } => ({ count: 0 }))

export function latestVersion(world: World) {
  const { count, offer } = release(world)
  const [major, minor] = version.split('.')
  return offer ? `${major}.${Number(minor) + count}.0` : version
}

const describe = (world: World, downloadAddress: string) => ({
  version: latestVersion(world),
  forceUpdate: release(world).offer === 'forced',
  downloadAddress,
  versionDescription: `<p><b>QOV ${latestVersion(world)}</b></p>
    <ol><li>首页和商品详情打开更快</li><li>售后可以预约上门取件</li><li>修复了一些问题</li></ol>`,
})

export const endpoints: Endpoints = {
  'GET /pym-common/api/version_update_android/qov/getLatestVersion': ({
    world,
  }: Call): Answer<typeof getLatestVersion> =>
    describe(world, `/sandbox/packages/${latestVersion(world)}.apk`),

  'GET /pym-common/api/version_update_ios/qov/getLatestVersion': ({
    world,
  }: Call): Answer<typeof getLatestVersion> => describe(world, 'https://store.example/app/qov'),
}
