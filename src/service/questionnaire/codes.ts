export const QUESTIONNAIRE_STATUS = { NOT_STARTED: 0, OPEN: 1, ENDED: 2 } as const

/** What `getQuestionMsg` is asked for. */
export const QUESTIONNAIRE_VIEW = { FORM: 1, RESULT: 2 } as const

export const QUESTION_TYPE = {
  TEXT_CHOICE: 1,
  PICTURE_CHOICE: 2,
  TEXT: 3,
  UPLOAD: 4,
  SCORE: 5,
  VIDEO_CHOICE: 6,
} as const

/** The `selectionType` of a choice. The last two refer to its `optionQuantity`. */
export const SELECTION = { SINGLE: 1, AT_MOST: 2, EXACTLY: 3 } as const

/** The `selectionType` of a text answer. */
export const TEXT_LINES = { ONE: 1, SEVERAL: 2 } as const

export const QUESTIONNAIRE_PRIZE = { POINTS: 1, COUPON: 2, GIFT: 3, PICTURED_GIFT: 4 } as const
