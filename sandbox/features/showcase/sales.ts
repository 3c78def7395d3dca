/** The flash sales that have a page of their own, each with hand-picked goods. */
export const videoSale = { id: 902, name: '好物放映厅', goodsIds: [1002, 1101, 1301, 1308, 1402] }

export const freezingSale = {
  id: 903,
  name: '冰点价',
  goodsIds: [1411, 1002, 1101, 1308, 1407, 1301, 1414, 1013, 1334, 1406, 1110],
}
