const EMAIL = /^[^\s@:,;<>()[\]\\"]+@[^\s@:,;<>()[\]\\".]+(\.[^\s@:,;<>()[\]\\".]+)+$/
/**
 * Matches emoji. A character such as © can also be normal text. It only matches if a variation selector marks it as an
 * emoji.
 */
const EMOJI = /\p{Emoji_Presentation}|\p{Extended_Pictographic}\uFE0F|\u20E3/u
const SHORTEST_PASSWORD = 4

export const isEmailValid = (text: string) => EMAIL.test(text)
export const hasEmoji = (text: string) => EMOJI.test(text)
export const isPasswordValid = (text: string) => text.length >= SHORTEST_PASSWORD && !hasEmoji(text)
