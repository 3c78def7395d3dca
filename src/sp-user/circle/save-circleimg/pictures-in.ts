import type { CircleMaterial } from '@/service/circle'
import { picturesOf } from '../components/post-media'

/** The pictures within a post's text, or else those above it. */
export function picturesIn(post: CircleMaterial): string[] {
  // A parsed document loads nothing and runs no script.
  const text = new DOMParser().parseFromString(post.content ?? '', 'text/html')
  const pictures = [...text.querySelectorAll('img')].flatMap(
    (picture) => picture.getAttribute('src') || [],
  )
  return pictures.length ? pictures : picturesOf(post)
}
