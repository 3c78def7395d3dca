/*
 * Holds the parts of the sample posts that are written by hand: reactions, rich text, closed posts
 * and comments, all keyed by post id. `readPost` in samples.ts merges them into the posts it
 * reads, and these details win over its defaults.
 */
import { scene } from './column-tree.ts'
import type { Comment, Post } from './post.ts'

/**
 * Each pair becomes a paragraph of text followed by one with its picture. The text goes in as
 * HTML, which is why it may contain tags such as `<strong>`.
 */
const illustrated = (...parts: [text: string, photo: string][]) =>
  parts.map(([text, photo]) => `<p>${text}</p><p><img src="${scene(photo)}"></p>`).join('')

/** What posts.csv has no column for, by post id. */
export const sampleDetails = (): Record<number, Partial<Post>> => ({
  1: { collectedBy: [6022], likedBy: [6022] },
  2: { collectedBy: [6022] },
  4: {
    richText: illustrated(
      ['<strong>第一步：</strong>回家先把包清空，用软布顺着纹理擦一遍。', 'bag-contents'],
      ['<strong>第二步：</strong>塞进薄纸撑住包型，再装回防尘袋。', 'unboxing'],
      ['<strong>第三步：</strong>立着放在阴凉通风的地方，不要挂，也不要叠。', 'bag-stool'],
    ),
  },
  5: { allowsDownload: false, isClosedToComments: true },
  9: { collectedBy: [6021, 6022] },
  24: { allowsDownload: false, isClosedToComments: true },
  33: {
    richText: illustrated(
      ['白天用琥珀木质调，喷在手腕和衣摆，走动时才闻得到。', 'perfume-sun'],
      ['晚上换玫瑰，只在耳后点一下。两支叠着用，先木后花。', 'rose-tulips'],
    ),
  },
})

/**
 * Leaves out the id and the time, which `readPost` derives from the comment's position.
 */
const says = (uid: number, content: string) => ({ uid, content })

/**
 * Order matters: the first comment of post 1 gets id 100, and the pinned sixth gets 105. A post
 * can have at most 100 here, or its ids would run into those of the next post.
 */
export const sampleComments: Record<number, Omit<Comment, 'id' | 'time'>[]> = {
  1: [
    says(6021, '请问 6.7 寸的手机放得下吗？'),
    says(5201, '放得下，斜着放还能再塞一个卡包。'),
    // 61 characters, which the app collapses, and then 60, which it doesn't.
    says(
      5202,
      '我买的是奶油白，用了三个月，边角没有明显磨损，下雨天沾了水用软布擦干就好。唯一想提醒的是浅色别和深色牛仔裤蹭太久，会染色。',
    ),
    says(
      5204,
      '跟着买了焦糖色，实物比照片再深一点点，配米色风衣特别好看。肩带可以拆下来，周末手拎，上班斜挎，一只包当两只用，很划算的。',
    ),
    says(5203, '已经给女朋友下单了。'),
    { ...says(6021, '收到了，手机真的放得下，谢谢！'), isPinned: true },
  ],
  2: [
    says(5205, '第二种背法学到了。'),
    says(6022, '肩带最长能调到多少？'),
    says(5200, '最长 118 厘米，一米七五斜挎也合适。'),
  ],
  3: [says(5207, '这双鞋磨脚吗？'), says(6021, '第一天就走了一万步，不磨。')],
  4: [says(5206, '原来不能挂着放，难怪我的提手变长了。')],
  9: [says(6023, '墨黑最耐看。'), says(5208, '投湖蓝一票！')],
  15: [says(5209, '草帽塞行李箱里会变形吗？'), says(5208, '帽顶里塞两件 T 恤就不会。')],
  31: [says(6020, '留香多久呀？'), says(5202, '衣服上能到第二天早上。')],
  42: [says(5204, '正红显白是真的。')],
}
