export interface Size {
  width: number
  height: number
}

/** A picture's scale, and the offset of its centre from the frame's centre. */
export interface View {
  scale: number
  x: number
  y: number
}

/** The fingers' midpoint relative to the frame's centre, and the distance between them. */
export interface Fingers {
  x: number
  y: number
  spread: number
}

export const unzoomed: View = { scale: 1, x: 0, y: 0 }

const maxScale = 4

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max)

export function readFingers(touches: TouchList, frame: DOMRect): Fingers {
  const first = touches[0]!
  const last = touches[1] ?? first
  return {
    x: (first.clientX + last.clientX) / 2 - frame.left - frame.width / 2,
    y: (first.clientY + last.clientY) / 2 - frame.top - frame.height / 2,
    spread: Math.hypot(first.clientX - last.clientX, first.clientY - last.clientY) || 1,
  }
}

/** Keeps the touched point under the fingers, without panning past the picture's edges. */
export function zoom(view: View, from: Fingers, to: Fingers, picture: Size, frame: Size): View {
  const scale = clamp((view.scale * to.spread) / from.spread, 1, maxScale)
  const growth = scale / view.scale
  const fitted = Math.min(frame.width / picture.width, frame.height / picture.height) * scale
  const maxX = Math.max(0, (picture.width * fitted - frame.width) / 2)
  const maxY = Math.max(0, (picture.height * fitted - frame.height) / 2)
  return {
    scale,
    x: clamp(to.x - (from.x - view.x) * growth, -maxX, maxX),
    y: clamp(to.y - (from.y - view.y) * growth, -maxY, maxY),
  }
}
