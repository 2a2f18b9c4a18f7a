/** The 16 questions of the registration quiz, in their order. A question without an answer is null. */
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
