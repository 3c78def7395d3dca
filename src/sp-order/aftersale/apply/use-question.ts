/*
 * Links the two halves of a dialog through one stored resolver: ask opens it and waits, answer
 * closes it and settles.
 */
import { reactive, ref } from 'vue'

/** A dialog whose answer can be awaited. */
export function useQuestion() {
  const isOpen = ref(false)
  let resolve: ((isConfirmed: boolean) => void) | undefined

  return reactive({
    isOpen,

    ask() {
      isOpen.value = true
      return new Promise<boolean>((settle) => (resolve = settle))
    },

    answer(isConfirmed: boolean) {
      isOpen.value = false
      resolve?.(isConfirmed)
    },
  })
}
