/**
 * Sixty numbered goods, with prices from 199.00 to 612.00.
 */
export const goods = Array.from({ length: 60 }, (_, index) => ({
  id: index + 1,
  title: `新月手拎牛皮包 轻盈通勤小包 ${index + 1}`,
  price: (199 + index * 7).toFixed(2),
  colour: `hsl(${index * 6} 40% 85%)`,
}))
