/*
 * Runs a table of HTML snippets through the app's `clean` function inside the browser and compares
 * the results with the expected markup.
 */
import { appModules, expect, test } from './support'

/**
 * Each pair holds the input and the exact output. Unwanted tags vanish, in some cases with their
 * content, as for scripts, while a form leaves its text. An image without a usable source stays as
 * an `img`, and a missing `alt` becomes 图片. Styles are judged by property: in `margin:-99px
 * calc(1px - 9em) 8px` the third value is the bottom margin, and only `margin-bottom: 8px`
 * remains.
 */
const cleaned: [string, string][] = [
  ['<p>一<b>二</b></p><script>alert(1)</script>', '<p>一<b>二</b></p>'],
  ['<style>p{color:red}</style><p style="position:fixed" class="x" id="app">一</p>', '<p>一</p>'],
  ['<p onclick="alert(1)" data-x="1" aria-hidden="true">一</p>', '<p>一</p>'],
  ['<img src="x" onerror="alert(1)">', '<img src="x" alt="图片">'],
  ['<iframe src="https://evil.cn"></iframe><object data="x"></object>一', '一'],
  ['<form action="https://evil.cn"><input name="password">一</form>', '一'],
  [
    '<svg onload="alert(1)"><style><img src="x" onerror="alert(1)"></style></svg>二',
    '<img src="x" alt="图片">二',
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
  ['<img src="//img.qov.cn/a.webp">', '<img src="//img.qov.cn/a.webp" alt="图片">'],
  [
    '<img src="data:image/svg+xml,x"><img src="blob:https://m.qov.cn/1">',
    '<img alt="图片"><img alt="图片">',
  ],
  [
    '<p style="COLOR:red;text-align:center;position:fixed;top:0">一</p>',
    '<p style="color: red; text-align: center">一</p>',
  ],
  [
    '<b style="display:none">一</b><b style="display:flex">二</b>',
    '<b style="display: none">一</b><b>二</b>',
  ],
  [
    '<p style="background:#f00 url(https://evil.cn/a)">一</p>',
    '<p style="background-color: rgb(255, 0, 0)">一</p>',
  ],
  [
    '<p style="margin:-99px calc(1px - 9em) 8px;color:var(--color-price)">一</p>',
    '<p style="margin-bottom: 8px">一</p>',
  ],
  [
    '<video src="https://m.qov.cn/a.mp4" autoplay></video>',
    '<video src="https://m.qov.cn/a.mp4" controls=""></video>',
  ],
]

test('rich text loses its scripts, handlers, unsafe links and harmful styles', async ({ page }) => {
  await page.goto('/?os=ios')
  const texts = cleaned.map(([html]) => html)
  const app = await appModules(page)
  // `map` also passes the index and the array, so an optional second parameter added to `clean`
  // would receive the index here.
  const results = await app.evaluate(({ clean }, texts) => texts.map(clean), texts)
  // The whole lists are compared, so one run shows every pair that differs.
  expect(results).toEqual(cleaned.map(([, safe]) => safe))
})
