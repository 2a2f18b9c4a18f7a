const EMAIL = /^[^\s@:,;<>()[\]\\"]+@[^\s@:,;<>()[\]\\".]+(\.[^\s@:,;<>()[\]\\".]+)+$/
/** Letters and signs that can be drawn as a text, such as ©, only count with the mark that makes them a picture. */
const EMOJI = /\p{Emoji_Presentation}|\p{Extended_Pictographic}\uFE0F|\u20E3/u
const SHORTEST_PASSWORD = 4

export const isEmailValid = (text: string) => EMAIL.test(text)
export const hasEmoji = (text: string) => EMOJI.test(text)
export const isPasswordValid = (text: string) => text.length >= SHORTEST_PASSWORD && !hasEmoji(text)
