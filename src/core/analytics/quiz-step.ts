/** The sixteen answers of the registration quiz, in its order, before any is given. */
export const emptyQuizAnswers = {
  name: null,
  pronouns: null,
  food: null,
  actor: null,
  soundsLikeYou: null,
  brainOrHeart: null,
  character: null,
  conflicts: null,
  idealPartner: null,
  quote: null,
  routines: null,
  tolerance: null,
  socialLife: null,
  traits: null,
  party: null,
  artist: null,
}

export type QuizStepRecord = { step: number } & Partial<Record<keyof typeof emptyQuizAnswers, unknown>>
