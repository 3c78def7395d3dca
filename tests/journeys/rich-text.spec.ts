import { appModules, expect, test } from './support'

const cleaned: [string, string][] = [
  ['<p>一<b>二</b></p><script>alert(1)</script>', '<p>一<b>二</b></p>'],
  ['<style>p{color:red}</style><p style="position:fixed" class="x" id="app">一</p>', '<p>一</p>'],
  ['<p onclick="alert(1)" data-x="1" aria-hidden="true">一</p>', '<p>一</p>'],
  ['<img src="x" onerror="alert(1)">', '<img src="x">'],
  ['<iframe src="https://evil.cn"></iframe><object data="x"></object>一', '一'],
  ['<form action="https://evil.cn"><input name="password">一</form>', '一'],
  [
    '<svg onload="alert(1)"><style><img src="x" onerror="alert(1)"></style></svg>二',
    '<img src="x">二',
  ],
  [
    '<a href="https://m.qov.cn/a?b=1&amp;c=2" target="_top">一</a>',
    '<a href="https://m.qov.cn/a?b=1&amp;c=2">一</a>',
  ],
  ['<a href="javascript:alert(1)">一</a>', '<a>一</a>'],
  ['<a href=" java\nscript:alert(1)">一</a>', '<a>一</a>'],
  ['<a href="data:text/html,一">一</a>', '<a>一</a>'],
  ['<a href="tel:110">一</a><a href="/pages/order/pay">二</a>', '<a>一</a><a>二</a>'],
  ['<img src="/oss/picture/a.webp" alt="图">', '<img src="/oss/picture/a.webp" alt="图">'],
  ['<img src="//img.qov.cn/a.webp">', '<img src="//img.qov.cn/a.webp">'],
  ['<img src="data:image/svg+xml,x"><img src="blob:https://m.qov.cn/1">', '<img><img>'],
  [
    '<video src="https://m.qov.cn/a.mp4" autoplay></video>',
    '<video src="https://m.qov.cn/a.mp4" controls=""></video>',
  ],
]

test('rich text loses its scripts, handlers and unsafe links', async ({ page }) => {
  await page.goto('/?os=ios')
  const texts = cleaned.map(([html]) => html)
  const app = await appModules(page)
  const results = await app.evaluate(({ clean }, texts) => texts.map(clean), texts)
  expect(results).toEqual(cleaned.map(([, safe]) => safe))
})
