import { reactive } from 'vue'

const SHOWN_AFTER_PX = 150

/** The back-to-top button of a community page; `props` are those of `go-top`. */
export function useGoTop() {
  const props = reactive({ showTop: false, bottom: 200 })
  return reactive({
    props,
    follow({ scrollTop }: { scrollTop: number }) {
      props.showTop = scrollTop > SHOWN_AFTER_PX
    },
  })
}
