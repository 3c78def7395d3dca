/** A .mov or .mp4 file is a tree of boxes, each starting with its size and a four-letter type. */
async function findBoxes(parent: Blob, wanted: string): Promise<Blob[]> {
  const contents = []
  for (let start = 0; start + 8 <= parent.size;) {
    const header = await readBytes(parent.slice(start, start + 16))
    const type = String.fromCharCode(...new Uint8Array(header.buffer, 4, 4))
    const shortSize = header.getUint32(0)
    // Size 1 means that a 64-bit size follows; size 0 that the box runs to the end.
    const headerSize = shortSize === 1 ? 16 : 8
    const size = shortSize === 1 ? Number(header.getBigUint64(8)) : shortSize || parent.size - start
    if (size < headerSize) break
    if (type === wanted) contents.push(parent.slice(start + headerSize, start + size))
    start += size
  }
  return contents
}

const readBytes = async (blob: Blob) => new DataView(await blob.arrayBuffer())

function readSeconds(movieHeader: DataView) {
  const has64BitTimes = movieHeader.getUint8(0) === 1
  return has64BitTimes
    ? Number(movieHeader.getBigUint64(24)) / movieHeader.getUint32(20)
    : movieHeader.getUint32(16) / movieHeader.getUint32(12)
}

/** A track header ends with a 3×3 matrix and the size. Phones store upright videos rotated. */
function readSize(trackHeader: DataView) {
  const end = trackHeader.byteLength
  const [width, height] = [trackHeader.getUint16(end - 8), trackHeader.getUint16(end - 4)]
  const isRotated = trackHeader.getInt32(end - 44) === 0
  return isRotated ? { width: height, height: width } : { width, height }
}

/** A video's pixels and seconds, read without decoding it. Rejects when the file is no video. */
export async function readMovieHeader(file: Blob) {
  const [movie = new Blob()] = await findBoxes(file, 'moov')
  const [movieHeader] = await findBoxes(movie, 'mvhd')
  for (const track of await findBoxes(movie, 'trak')) {
    const [trackHeader] = await findBoxes(track, 'tkhd')
    const size = trackHeader && readSize(await readBytes(trackHeader))
    if (movieHeader && size?.width) {
      return { ...size, duration: readSeconds(await readBytes(movieHeader)) }
    }
  }
  throw new Error('the file has no video track')
}
