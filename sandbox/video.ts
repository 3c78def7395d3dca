/** Returns the content of an MP4 box, given the path of box names that leads to it. */
function findBox(content: Buffer, [name, ...names]: string[]): Buffer {
  if (!name) return content
  let start = 0
  while (content.toString('latin1', start + 4, start + 8) !== name) {
    start += content.readUInt32BE(start)
  }
  return findBox(content.subarray(start + 8, start + content.readUInt32BE(start)), names)
}

/** Sizes in pixels, the duration in seconds. */
export function measureVideo(video: Buffer) {
  const movie = findBox(video, ['moov', 'mvhd'])
  const track = findBox(video, ['moov', 'trak', 'tkhd'])
  return {
    width: track.readUInt16BE(track.length - 8),
    height: track.readUInt16BE(track.length - 4),
    duration: movie.readUInt32BE(16) / movie.readUInt32BE(12),
  }
}
