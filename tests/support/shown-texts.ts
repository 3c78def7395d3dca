import { afterEach } from 'vitest'
import { recordError } from './errors'

const missing = /NaN|undefined|null|\[object/

/** An amount or text that is missing shows as such a word, on covered pages too. */
function findMissingTexts() {
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const { nodeValue: text, parentElement } = texts.currentNode
    // What is animating out belongs to an earlier test.
    if (!missing.test(text!) || parentElement!.closest('[class*="-leave-active"]')) continue
    recordError(new Error(`The screen shows "${text!.trim()}"`))
  }
}

afterEach(findMissingTexts)
