/** What a message is about. Other values are plain texts. */
export const MESSAGE_EVENT = { ORDER: 1, COUPON: 2, QUESTIONNAIRE: 10, COMMUNITY: 16 } as const
