export interface Size {
  width: number
  height: number
}

/** How a picture lies in its frame: its scale, and how far its centre is from the frame's. */
export interface View {
  scale: number
  x: number
  y: number
}

/** The middle between the fingers, seen from the frame's centre, and how far apart they are. */
export interface Fingers {
  x: number
  y: number
  spread: number
}

export const wholePicture: View = { scale: 1, x: 0, y: 0 }

const largest = 4

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

export function readFingers(touches: TouchList, frame: DOMRect): Fingers {
  const first = touches[0]!
  const last = touches[1] ?? first
  return {
    x: (first.clientX + last.clientX) / 2 - frame.left - frame.width / 2,
    y: (first.clientY + last.clientY) / 2 - frame.top - frame.height / 2,
    spread: Math.hypot(first.clientX - last.clientX, first.clientY - last.clientY) || 1,
  }
}

/** What lay under the fingers stays under them, as far as the picture still fills its frame. */
export function zoom(view: View, from: Fingers, to: Fingers, picture: Size, frame: Size): View {
  const scale = clamp((view.scale * to.spread) / from.spread, 1, largest)
  const growth = scale / view.scale
  const fitted = Math.min(frame.width / picture.width, frame.height / picture.height) * scale
  const roomX = Math.max(0, (picture.width * fitted - frame.width) / 2)
  const roomY = Math.max(0, (picture.height * fitted - frame.height) / 2)
  return {
    scale,
    x: clamp(to.x - (from.x - view.x) * growth, -roomX, roomX),
    y: clamp(to.y - (from.y - view.y) * growth, -roomY, roomY),
  }
}
