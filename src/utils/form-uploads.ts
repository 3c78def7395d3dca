import { $toast } from '@/framework/utils/common'
import type { Page } from '@/kit/pages/page'

const counts = new WeakMap<Page, number>()

/** Runs an upload whose file belongs to the page's form, which `mustAwaitUpload` holds meanwhile. */
export async function holdFormDuring<Result>(
  page: Page | undefined,
  upload: () => Promise<Result>,
) {
  if (!page) return upload()
  const change = (by: number) => counts.set(page, (counts.get(page) ?? 0) + by)
  change(1)
  return upload().finally(() => change(-1))
}

/** A form that is sent too early loses the file, so the user is asked to wait. */
export function mustAwaitUpload(page?: Page) {
  if (!page || !counts.get(page)) return false
  void $toast('请等待上传完成')
  return true
}
