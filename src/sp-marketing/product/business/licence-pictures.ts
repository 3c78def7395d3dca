/** The pictures among comma-separated file URLs; documents are dropped. */
export const licencePictures = (files?: string | null) =>
  (files ?? '').split(',').filter((url) => /\.(png|jpe?g|bmp|webp)$/i.test(url))
