/*
 * Sends requests through `service` to prepared answers and checks both directions: the method,
 * address, headers and body that go out, and the value or failure that comes back. Along the way
 * it checks the toast, the loading indicator and the console. Each test starts with the answer
 * 'done', which a test replaces when it needs a refusal or a raw body.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/kit/feedback'
import { answer, holdAnswer, loading, rawAnswer, sent, settle } from '@tests/support'
import { service } from './service'
import type { RequestOptions } from './service'

/**
 * The spy records calls and still lets them print.
 */
const consoleError = vi.spyOn(console, 'error')

beforeEach(() => answer('', 'done'))

const json = 'application/json'
const form = 'application/x-www-form-urlencoded'
/**
 * The nested object shows how each format treats depth: JSON text in a query, bracketed keys in a
 * form, plain nesting in JSON.
 */
const sku = { id: 1, sku: { skuId: 2 } }

// The last column is the body, undefined where none is sent. Empty data still adds a `?`, an
// absolute address gets no gateway prefix, and `postJson` accepts another method.
test.each<[keyof typeof service, RequestOptions, string, string, string?]>([
  ['get', { url: '/a' }, 'GET /gateway/a', form],
  ['get', { url: '/a', data: {} }, 'GET /gateway/a?', form],
  ['get', { url: '/a', data: sku }, 'GET /gateway/a?id=1&sku={"skuId":2}', form],
  ['get', { url: 'https://image.example/b.jpg' }, 'GET https://image.example/b.jpg', form],
  ['post', { url: '/a', data: sku }, 'POST /gateway/a', form, 'id=1&sku%5BskuId%5D=2'],
  ['postJson', { url: '/a', data: sku }, 'POST /gateway/a', json, '{"id":1,"sku":{"skuId":2}}'],
  ['postJson', { url: '/a', method: 'put' }, 'PUT /gateway/a', json],
  ['delete', { url: '/a' }, 'DELETE /gateway/a', form],
])('%s of %o', async (operation, options, line, contentType, body) => {
  expect(await service[operation](options)).toBe('done')
  const { method, url, headers, timeout } = sent()[0]!
  expect(`${method} ${url}`).toBe(line)
  expect(headers!['content-type']).toBe(contentType)
  expect(sent()[0]!.body).toBe(body)
  expect(timeout).toBe(10_000)
})

// The message comes from `data.error` or `message` in the body. A body that isn't JSON fails even
// with status 200, with the JavaScript engine's own wording, so that row depends on the engine.
test.each([
  ['', 0, '当前网络不给力 >_<'],
  ['{"data":{"error":"无权访问"}}', 403, '无权访问'],
  ['{"message":"Bad Gateway"}', 502, 'Bad Gateway'],
  ['<html>', 200, 'Unexpected token \'<\', "<html>" is not valid JSON'],
])('the answer %o with status %i fails with a message', async (text, status, msg) => {
  answer('', rawAnswer(text, status))
  await expect(service.post({ url: '/a' })).rejects.toMatchObject({ msg })
  expect(feedback.toast).toEqual({ title: msg })

  // Cleared so that null afterwards proves the second call showed no toast.
  feedback.toast = null
  await expect(service.post({ url: '/a', isToastError: false })).rejects.toMatchObject({ msg })
  expect(feedback.toast).toBeNull()
})

test('a third-party request resolves with the whole body', async () => {
  answer('', rawAnswer('{"width":800,"height":600}'))
  // The body has no gateway envelope, so `thirdReq` has to return it without unwrapping `data`.
  const options = { url: 'https://image.example/b.jpg?imageInfo', thirdReq: true }
  expect(await service.get(options)).toEqual({ width: 800, height: 600 })
})

test('passwords, codes and tokens never reach the console', async () => {
  answer('', rawAnswer('{"data":{"msg":"no"}}', 500))
  const data = { mobile: '10000006021', password: 'a12345', code: '602184' }
  // The failure is what gets logged; catching it keeps the rejection from ending the test.
  await service.postJson({ url: '/login', data }).catch(() => {})
  await settle(50)
  const lines = JSON.stringify(consoleError.mock.lastCall)
  // The number must appear, or the next check would also pass on a log line without the request's
  // data.
  expect(lines).toContain('10000006021')
  expect(lines).not.toMatch(/a12345|602184/)
})

test('the loading indicator stays until the last of two overlapping requests has ended', async () => {
  const [endFirst, endSecond] = [holdAnswer('/first'), holdAnswer('/second')]
  void service.get({ url: '/first', loadingText: '加载中' })
  void service.get({ url: '/second', loadingText: '保存中' })
  await settle()
  // The later request ends first, so the indicator has to return to the first one's text instead
  // of disappearing.
  await endSecond()
  expect(loading()).toBe('加载中')
  await endFirst()
  expect(loading()).toBeUndefined()
})
