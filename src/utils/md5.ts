const shifts = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21]
const sines = Array.from({ length: 64 }, (_, step) => (Math.abs(Math.sin(step + 1)) * 2 ** 32) | 0)
const wordOrder = sines.map(
  (_, step) => [step, 5 * step + 1, 3 * step + 5, 7 * step][step >> 4]! % 16,
)
const initialState = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]

const blockSize = 64

/** Our own MD5: every request is signed with it, and the library's is four times the size. */
export function md5(text: string): string {
  const message = pad(new TextEncoder().encode(text))
  let state = initialState
  for (let offset = 0; offset < message.byteLength; offset += blockSize) {
    const mixed = mix(state, (word) => message.getUint32(offset + 4 * word, true))
    state = state.map((value, index) => (value + mixed[index]!) | 0)
  }
  const digest = new DataView(new ArrayBuffer(16))
  state.forEach((value, index) => digest.setInt32(4 * index, value, true))
  return Array.from({ length: 16 }, (_, index) =>
    digest.getUint8(index).toString(16).padStart(2, '0'),
  ).join('')
}

/** Pads the message: a 1 bit, zeros, and the length in bits in the last eight bytes. */
function pad(text: Uint8Array): DataView {
  const size = Math.ceil((text.length + 9) / blockSize) * blockSize
  const bytes = new Uint8Array(size)
  bytes.set(text)
  bytes[text.length] = 0x80
  const message = new DataView(bytes.buffer)
  message.setUint32(size - 8, text.length * 8, true)
  return message
}

function blend(round: number, b: number, c: number, d: number): number {
  if (round === 0) return (b & c) | (~b & d)
  if (round === 1) return (d & b) | (~d & c)
  return round === 2 ? b ^ c ^ d : c ^ (b | ~d)
}

/** Its loop creates no arrays: the start signs a dozen requests before this code is optimised. */
function mix(state: number[], wordAt: (index: number) => number): number[] {
  let [a, b, c, d] = state as [number, number, number, number]
  for (let step = 0; step < 64; step++) {
    const round = step >> 4
    const sum = (a + blend(round, b, c, d) + sines[step]! + wordAt(wordOrder[step]!)) | 0
    const shift = shifts[4 * round + (step % 4)]!
    const rotated = (sum << shift) | (sum >>> (32 - shift))
    a = d
    d = c
    c = b
    b = (b + rotated) | 0
  }
  return [a, b, c, d]
}
