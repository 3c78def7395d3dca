/*
 * Builds the question lists of the sample surveys, from a single colour question up to one list
 * with six question types. The questions come from functions, so each call returns fresh objects.
 * Their ids are what answers refer to, so the sample submissions in book.ts must change along with
 * them.
 */
import type { QuestionItem, QuestionOption } from '@/service/questionnaire'
import { QUESTION_TYPE, SELECTION, TEXT_LINES } from '@/service/questionnaire/codes'
import { picture } from '../../pictures.ts'

const { TEXT_CHOICE, PICTURE_CHOICE, VIDEO_CHOICE, TEXT, UPLOAD, SCORE } = QUESTION_TYPE

/**
 * virtualNum is a starting number of votes that is added when shares are worked out. Without a
 * file, selectImage stays undefined.
 */
const option = (id: number, selectContent: string, virtualNum = 0, file?: string) =>
  ({ id, selectContent, virtualNum, selectImage: file && picture(file) }) satisfies QuestionOption

/**
 * No optionQuantity is set, so the submit check allows one choice. Option 14 is marked isPlug; the
 * sample answer that chooses it also brings its own text.
 */
const colour = (): QuestionItem => ({
  id: 1,
  questionType: TEXT_CHOICE,
  selectionType: SELECTION.SINGLE,
  isAnswer: 1,
  title: '你最想要哪个颜色？',
  selectionList: [
    option(11, '松石绿', 1286),
    option(12, '焦糖色', 767),
    option(13, '奶油白', 420),
    { ...option(14, '其他', 35), isPlug: true },
  ],
})

/**
 * Exactly two: the submit check refuses one choice as well as three.
 */
const shapes = (): QuestionItem => ({
  id: 2,
  questionType: PICTURE_CHOICE,
  selectionType: SELECTION.EXACTLY,
  optionQuantity: 2,
  isAnswer: 1,
  title: '你平时最常背哪些包型？',
  subtitle: '请选两种',
  selectionList: [
    option(21, '新月包', 930, 'goods/bag-moon-teal.webp'),
    option(22, '翻盖包', 612, 'goods/bag-flap.webp'),
    option(23, '帆布托特包', 1104, 'goods/tote-canvas.webp'),
  ],
})

/**
 * Has no isAnswer, so it may be left out; three choices would be refused.
 */
const films = (): QuestionItem => ({
  id: 3,
  questionType: VIDEO_CHOICE,
  selectionType: SELECTION.AT_MOST,
  optionQuantity: 2,
  title: '哪些短片让你想下单？',
  subtitle: '最多选两支',
  selectionList: [
    option(31, '玫瑰金腕表', 0, 'video/watch-rose.mp4'),
    option(32, '琥珀木质淡香精', 0, 'video/perfume-amber.mp4'),
    option(33, '丝绒哑光唇膏', 0, 'video/lipstick-red.mp4'),
  ],
})

export const colourQuestions = () => [colour()]

/**
 * The ids 1 and 2 follow the order of the list, which the tests count on when they number their
 * answers.
 */
export const voteQuestions = () => [colour(), shapes()]

export const surveyQuestions = (): QuestionItem[] => [
  colour(),
  shapes(),
  films(),
  { id: 4, questionType: SCORE, isAnswer: 1, title: '你对上一次购物满意吗？' },
  { id: 5, questionType: TEXT, selectionType: TEXT_LINES.SEVERAL, title: '还有什么想对我们说？' },
  { id: 6, questionType: TEXT, selectionType: TEXT_LINES.ONE, title: '怎么称呼你？' },
  { id: 7, questionType: UPLOAD, title: '晒晒你的包' },
]
