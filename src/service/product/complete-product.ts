/*
 * Turns a product answer into the record that pages display. Pictures get a size suffix, the
 * comma-separated images become banners, and the parameter texts are parsed into a table.
 */
import { common } from '@/framework'
import { rewriteImageSources } from './image-sources'
import type { ParameterStyle, ProductAnswer, ProductBanner, ProductDetail } from './records'

const originalSize = '?origin'
const firstFrame = '?vframe/jpg/offset/0/w/360/h/360'

/**
 * Splitting gives at least one part, even for an empty text, so the assertion holds.
 */
const fileOf = (url: string) => url.split('?')[0]!
const isVideo = (url: string) => common.$isVideo(fileOf(url))

export function completeProduct(answer: ProductAnswer): ProductDetail {
  // The raw parameter texts are taken out here, so that none of them is left in the result when
  // parsing fails.
  const { parameter, parameterStyle, ...product } = answer
  const { title, content, image, videoCover, contentPicParm } = product

  // Replaces any query with the size: with contentPicParm empty, "a.jpg?x=1" becomes
  // "a.jpg?origin". Videos and data URLs stay as they are.
  const sized = (url: string) =>
    !fileOf(url) || isVideo(url) || url.startsWith('data:')
      ? url
      : fileOf(url) + (contentPicParm || originalSize)

  // Splitting an empty text yields one empty entry, which the filter drops.
  const media = (product.images ?? '').split(',').filter(Boolean).map(sized)
  const banners = media.map((url): ProductBanner => {
    return isVideo(url)
      ? { type: 'video', url, title, image: videoCover || fileOf(url) + firstFrame }
      : { type: 'image', url, title, image: url }
  })

  return {
    ...product,
    ...readParameters(parameter, parameterStyle),
    content: content && rewriteImageSources(content, sized),
    image: image && sized(image),
    images: media.join(','),
    guarantee: product.guarantee?.filter((entry) => !!entry),
    banners,
    _banners: media.filter((url) => !isVideo(url)),
  }
}

type ParameterTable = Pick<ProductDetail, 'parameter' | 'parameterStyle' | 'transportAttr'>

/** A malformed parameter table is left out instead of failing the whole product. */
function readParameters(parameterText?: string, styleText?: string): ParameterTable {
  const table: ParameterTable = {}
  try {
    const parameter = (table.parameter = readList<string[]>(parameterText))
    const styles = (table.parameterStyle = readList<ParameterStyle>(styleText))
    const [labels = [], values = []] = parameter
    // Row 0 holds the labels and row 1 the values, paired by index before the filter, so that each
    // label keeps its own style.
    table.transportAttr = labels
      .map((label, index) => {
        const { bold, colorStyle } = styles[index]!
        return { label, value: values[index] ?? '', bold, colorStyle }
      })
      .filter(({ label, value }) => label && value)
  } catch (error) {
    console.warn('the parameters of a product cannot be read', error)
  }
  return table
}

const readList = <Item>(text?: string): Item[] => (text ? JSON.parse(text) : [])
