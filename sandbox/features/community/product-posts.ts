import type { DetailMaterial, queryDetailMaterial } from '@/service/product'
import { POST_TYPE } from '@/service/product/codes'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'

interface Post {
  /** The picture name of the products that the post is about. */
  about: string
  title: string
  author: string
  /** The number of the author's avatar. */
  photo: number
  likes: number
  topics?: string[]
  pictures?: string[]
  video?: string
}

const shop = 'QOV编辑部'

const posts: Post[] = [
  {
    about: 'bag-moon-caramel',
    title: '一只包，从早八背到晚餐',
    author: shop,
    photo: 3,
    likes: 862,
    topics: ['通勤穿搭', '春天的第一只包', '新月'],
    video: 'bag-moon-caramel',
  },
  {
    about: 'bag-moon-caramel',
    title: '四种颜色放在一起，你会选哪一只',
    author: '小满',
    photo: 1,
    likes: 214,
    topics: ['新月'],
    pictures: ['bag-moon-teal', 'bag-moon-cream', 'bag-moon-ink'],
  },
  {
    about: 'bag-moon-caramel',
    title: '焦糖色和细条纹围巾，秋天就这么过',
    author: '林木',
    photo: 2,
    likes: 97,
    pictures: ['scarf-wool', 'bag-moon-caramel'],
  },
  {
    about: 'bag-moon-caramel',
    title: '用了半年，边角还是新的',
    author: '青禾',
    photo: 4,
    likes: 36,
    pictures: ['bag-moon-caramel'],
  },
  {
    about: 'scarf-wool',
    title: '围巾的三种系法，一分钟学会',
    author: shop,
    photo: 3,
    likes: 518,
    topics: ['穿搭小课堂'],
    pictures: ['scarf-wool', 'hat-straw', 'sunglasses', 'belt-tan', 'flats-bow'],
  },
  {
    about: 'watch-rose',
    title: '细手腕也戴得住的玫瑰金',
    author: '阿岚',
    photo: 3,
    likes: 143,
    topics: ['今日手腕'],
    video: 'watch-rose',
  },
  {
    about: 'watch-rose',
    title: '和珍珠一起戴，一点也不隆重',
    author: '小满',
    photo: 1,
    likes: 58,
    pictures: ['pearl-set', 'watch-rose'],
  },
  {
    about: 'lipstick-red',
    title: '黄皮试色：正红到底有多正',
    author: '青禾',
    photo: 4,
    likes: 305,
    topics: ['口红试色'],
    video: 'lipstick-red',
  },
]

const addresses = (folder: string, names: string[] = [], ending: string) =>
  names.map((name) => picture(`${folder}/${name}.${ending}`)).join(',')

const describePost = (post: Post, index: number): DetailMaterial => ({
  id: index + 1,
  title: post.title,
  classType: post.video ? POST_TYPE.VIDEO : POST_TYPE.PICTURES,
  image: addresses('goods', post.pictures, 'webp'),
  videoUrl: addresses('video', post.video ? [post.video] : [], 'mp4'),
  expertPhoto: picture(`avatar-${post.photo}.webp`),
  expertName: post.author,
  fromType: Number(post.author === shop),
  likeNum: post.likes,
  topicInfos: post.topics?.map((title) => ({ title })),
})

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/columns/detail_material'(
    call: ProductCall,
  ): Answer<typeof queryDetailMaterial> {
    const product = requireProduct(call)
    return posts.map(describePost).filter((_, index) => posts[index]!.about === product.picture)
  },
}
