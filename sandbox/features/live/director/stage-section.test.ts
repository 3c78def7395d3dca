/*
 * Sells through the stage section's own call in a fresh client's world and checks that the
 * explained product's sales rise by the 120 that the call adds.
 */
import { expect, test } from 'vitest'
import { createClient } from '../../../gateway/test-client.ts'
import { explainedGoodsOf } from '../views.ts'
import { directedRoom } from './controls.ts'
import { stageSection } from './stage-section.ts'

test("the director's sales stay on the explained product", () => {
  const { world } = createClient()
  const sales = () => explainedGoodsOf(world, directedRoom(world))!.sales
  const before = sales()
  stageSection.calls!['live-sell']!(world, {})
  expect(sales()).toBe(before + 120)
})
