/*
 * Opens the first sample link of each entry in the sandbox's page list and checks that the page
 * comes up without a failed gateway answer. The links are dealt out over several tests, each of
 * which reads the whole list and visits its own share.
 */
import { expect, test } from './support'

const groups = 8

for (let group = 0; group < groups; group++) {
  test(`every page opens on its first sample, group ${group + 1}`, async ({ page }) => {
    // Triples the timeout, as one test loads many pages in turn.
    test.slow()
    await page.goto('/sandbox/pages')
    const links = await page
      .locator('.page li:first-child a')
      .evaluateAll((all: HTMLAnchorElement[]) => all.map(({ href }) => href))
    // More links than groups means that no group is empty. With 9 links, group 0 gets indexes 0
    // and 8, and the others get one each.
    expect(links.length).toBeGreaterThan(groups)

    const unanswered: string[] = []
    page.on('response', (response) => {
      const { pathname } = new URL(response.url())
      if (pathname.startsWith('/gateway') && !response.ok()) unanswered.push(pathname)
    })

    for (const link of links.filter((_, index) => index % groups === group)) {
      await test.step(link, async () => {
        const address = new URL(link)
        address.searchParams.set('os', 'ios')
        // Addresses that differ just in their hash would not reload the document, so a blank page
        // goes in between.
        await page.goto('about:blank')
        await page.goto(address.href, { waitUntil: 'networkidle' })
        await expect(page.locator('#splash:not([inert]), .page-failed')).toHaveCount(0)
      })
    }
    expect(unanswered).toEqual([])
  })
}
