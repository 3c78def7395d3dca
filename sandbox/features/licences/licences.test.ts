/*
 * Follows one captcha from picture to use, across both the verification and licence endpoints,
 * reading the expected code straight from the world.
 */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { createClient } from '../../gateway/test-client.ts'
import { captchas } from './captcha.ts'

const verification = 'POST /pym-common/api/auth/verification'
const licences = 'GET /pym-marketing/api/transform/seckill_goods/detail_extends'

test('a captcha is a picture whose code outlasts a wrong try and works once', async () => {
  const { send, logIn, world } = createClient()
  logIn('10000006022')
  const png = Buffer.from(send(`${verification}/generate`).data as string, 'base64')
  const { channels } = await sharp(png).stats()
  // 240 is the blank background and 60 the darkest ink, 240 - 180, so this shows that something
  // was really drawn.
  expect(channels[0]).toMatchObject({ min: 60, max: 240 })

  const code = captchas(world)[6022]
  expect(send(`${verification}/validate`, { code: 'x' }).msg).toBe('验证码错误')
  expect(send(licences, { goodsId: 1301, code }).data).toMatchObject({
    merLicStr: expect.stringContaining('.png'),
  })
  expect(send(`${verification}/validate`, { code }).msg).toContain('已失效')
})
