/*
 * Draws digits as a PNG without an image library. Pen paths are stamped as overlapping dots into a
 * greyscale buffer, a wavy line is drawn across them, and the buffer is then compressed and
 * wrapped in PNG chunks. Random offsets make each picture of the same digits differ.
 */
import { crc32, deflateSync } from 'node:zlib'

type Point = [x: number, y: number]

const [width, height] = [234, 120]

/** The pen's path for each digit: points written as "xy" on a grid 4 wide and 8 high. */
const paths = [
  '10 30 42 46 38 18 06 02 10',
  '12 20 28',
  '01 10 30 41 43 08 48',
  '01 10 30 41 43 24 45 47 38 18 07',
  '38 30 05 45',
  '40 00 03 33 44 47 38 18 07',
  '30 10 02 07 18 38 47 45 34 14 05',
  '00 40 18',
  '14 03 01 10 30 41 43 34 14 05 07 18 38 47 45 34',
  '43 34 14 03 01 10 30 41 46 38 18',
]

const around = (middle: number, spread: number) => middle + (Math.random() * 2 - 1) * spread

/** A path of round dots, darkened into the grey pixels. Every row starts with a filter byte. */
function draw(pixels: Buffer, points: Point[], radius: number) {
  const dot = ([cx, cy]: Point) => {
    for (let y = Math.floor(cy - radius); y <= cy + radius; y++) {
      for (let x = Math.floor(cx - radius); x <= cx + radius; x++) {
        // Ink is full up to one pixel inside the rim and fades to 0 at the rim. With radius 4, a
        // pixel 3.5 away gets 0.5, so 240 - 90 = 150. Beyond the rim the value rises above 240 and
        // Math.min keeps the old pixel.
        const ink = Math.min(1, radius - Math.hypot(x - cx, y - cy))
        const at = y * (width + 1) + x + 1
        // Without the check on x, a dot crossing the side would spill into the next row or its
        // filter byte.
        if (x >= 0 && x < width) pixels[at] = Math.min(pixels[at]!, 240 - 180 * ink)
      }
    }
  }
  points.slice(1).forEach(([x, y], index) => {
    const [fromX, fromY] = points[index]!
    // One dot per pixel of length. Neighbouring points must differ, as a zero length would divide
    // 0 by 0.
    const steps = Math.hypot(x - fromX, y - fromY)
    for (let step = 0; step <= steps; step++) {
      dot([fromX + ((x - fromX) * step) / steps, fromY + ((y - fromY) * step) / steps])
    }
  })
}

function chunk(type: string, content = Buffer.alloc(0)) {
  const bytes = Buffer.concat([Buffer.alloc(4), Buffer.from(type), content, Buffer.alloc(4)])
  bytes.writeUInt32BE(content.length)
  // The checksum covers type and content but not the length, so the first and last four bytes are
  // cut off.
  bytes.writeUInt32BE(crc32(bytes.subarray(4, -4)), bytes.length - 4)
  return bytes
}

/** Four crossed-out digits as a PNG. Encoded here, because handlers can't await the image library. */
export function digitsPicture(digits: string): Buffer {
  const pixels = Buffer.alloc((width + 1) * height, 240)
  // Filter type 0 means the row's bytes are plain pixel values.
  for (let row = 0; row < height; row++) pixels[row * (width + 1)] = 0

  digits.split('').forEach((digit, place) => {
    const [left, top, slant] = [26 + place * 50, around(30, 12), around(0, 1.2)]
    const toPoint = ([x, y]: string): Point => [left + 7 * +x! + slant * (4 - +y!), top + 7 * +y!]
    draw(pixels, paths[Number(digit)]!.split(' ').map(toPoint), 4)
  })
  const line = [0, 80, 160, width].map((x): Point => [x, around(60, 40)])
  draw(pixels, line, 1.4)

  // Width and height are four-byte numbers with only the last byte filled, so neither may exceed
  // 255.
  const greyscaleHeader = Buffer.from([0, 0, 0, width, 0, 0, 0, height, 8, 0, 0, 0, 0])
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', greyscaleHeader),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND'),
  ])
}
