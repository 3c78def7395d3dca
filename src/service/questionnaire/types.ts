/** In this module, every `is…` field that is a number means yes when it is 1. */
export interface QuestionOption {
  id: number
  selectContent?: string
  /** A picture, or the video of a video choice. */
  selectImage?: string
  /** Choosing it asks for a supplementary text. */
  isPlug?: boolean
  /** In a result: the real votes, the votes that the shop adds, and their share, such as "52%". */
  selectNum?: number
  virtualNum?: number
  percent?: string
}

/** The user's answer to one question. */
export interface QuestionAnswer {
  selectIds?: number[]
  /** The supplementary texts. */
  contentList?: { selectId: number; selectContent?: string }[]
  selectContent?: string | null
  uploadImg?: string | null
  numberScore?: number | null
}

export interface QuestionItem extends Omit<QuestionAnswer, 'selectIds'> {
  id: number
  /** A `QUESTION_TYPE`. */
  questionType: number
  /** A `SELECTION` or a `TEXT_LINES`. */
  selectionType?: number
  optionQuantity?: number
  /** An answer is required. */
  isAnswer?: number
  title: string
  subtitle?: string
  selectionList?: QuestionOption[]
  /** A single choice may come as a bare id. */
  selectIds?: number[] | number | string | null
}

export interface Questionnaire {
  id: number
  title: string
  /** HTML. */
  description?: string
  /** A `QUESTIONNAIRE_STATUS`. */
  status: number
  /** The user may submit it now. */
  isSubmit?: number
  /** The result is shown instead of the form. */
  isResult?: number
  /** A second vote is allowed. */
  isReSubmit?: number
  isShare?: number
  questionList?: QuestionItem[]
}

export interface QuestionPrize {
  /** A `QUESTIONNAIRE_PRIZE`. */
  awardType: number
  awardImage?: string
  awardContent?: string
}

export interface QuestionResult extends Questionnaire {
  successMsg?: string
  /** How often the user has submitted it. */
  submitNum?: number | null
  /** 1 when the prize is drawn on the result page. */
  awardType?: number
  /** 0 while that draw is still to be made. */
  canLottery?: number
  /** The prizes were won; otherwise they are given. */
  isLottery?: number
  awardList?: QuestionPrize[]
  /** The vote counts are shown. */
  isCheck?: number
}

export interface QuestionnaireSubmission {
  version: 2
  qaId: string
  submitList: (QuestionAnswer & { questionId: number })[]
}
