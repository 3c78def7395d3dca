/**
 * Holds the topics and the classes they belong to, as fixed data that is the same in every world.
 * Posts refer to topics by id.
 */
export const topicClasses = [
  { id: 1, title: '穿搭' },
  { id: 2, title: '美妆' },
  { id: 3, title: '生活' },
]

type Row = [title: string, classId: number, scene: string, joined: number]

/**
 * A topic's id is its position counted from 1, so a row added or moved higher up would attach
 * existing posts to other topics.
 */
const rows: Row[] = [
  ['春日穿搭', 1, 'flats-floor', 3286],
  ['通勤包里有什么', 1, 'bag-contents', 1942],
  ['周末出逃', 3, 'picnic', 1570],
  ['我的香氛日记', 2, 'rose-tulips', 1208],
  ['空瓶记', 2, 'bath-shelf', 864],
  ['一人食光', 3, 'morning-coffee', 731],
  ['开箱实拍', 1, 'unboxing', 655],
  ['今日手腕', 1, 'watch-notebook', 412],
  ['口红试色', 2, 'lipstick-paper', 398],
  ['穿搭小课堂', 1, 'autumn-scarf', 263],
  ['家里最喜欢的角落', 3, 'candle-evening', 187],
  ['礼物不踩雷', 3, 'gift-table', 96],
]

/** The most popular first. `joined` counts the writers whose posts the sandbox doesn't hold. */
export const topics = rows.map(([title, classId, scene, joined], index) => ({
  id: index + 1,
  title,
  classId,
  scene,
  joined,
}))

export const findTopic = (id: number | string) => topics.find((topic) => topic.id === Number(id))
