import { reactive } from 'vue'
import { selectCategorywish } from '@/service/wish'
import type { WishCategoryNode } from '@/service/wish'

const levels = [1, 2, 3]

/** The wish's place in the category tree. Both lists are indexed by the level minus one. */
export function useCategories() {
  let all: WishCategoryNode[] | undefined

  const categories = reactive({
    options: [[], [], []] as WishCategoryNode[][],
    chosen: [] as (WishCategoryNode | undefined)[],
    load,
    choose,
  })

  /** Does nothing once it has succeeded. Before any choice, each level offers all its categories. */
  async function load() {
    if (all) return
    const list = await selectCategorywish({})
    if (all) return
    all = list
    categories.options = levels.map((level) => list.filter((one) => one.level === level))
  }

  /** Clears the choices below it, and narrows the options of the next level only. */
  function choose(category: WishCategoryNode) {
    const { id, level } = category
    categories.chosen = levels.map((_, index) =>
      index < level - 1 ? categories.chosen[index] : undefined,
    )
    categories.chosen[level - 1] = category
    if (level === levels.length) return
    categories.options[level] = all!.filter((one) => one.level === level + 1 && one.pid === id)
  }

  return categories
}
