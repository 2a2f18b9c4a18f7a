import { interests, pronouns } from '@/resources/catalogues/people'
import { stopwords } from '@/resources/catalogues/stop-words'

export const pronounsConfig = { pronouns }
export const interestsConfig = { interests }
export const stopwordsConfig = { stopwords }

const numbered = (texts: readonly string[], firstId: number) =>
  Object.fromEntries(texts.map((text, index) => [String(firstId + index), text]))

/** The icebreakers, by id. These are questions that users can start a chat with. */
export const icebreakers = numbered(
  [
    'Best snack ever?',
    'What made you laugh this week?',
    'Which song do you know by heart, sadly?',
    'Window seat or aisle, and why?',
    "What's your totem, and were you surprised?",
    'You can have dinner with any cartoon character. Who pays?',
    'What could you talk about for an hour without notes?',
    "What's the worst haircut you've ever had?",
    'Mountains, sea or sofa?',
    'Which smell takes you straight back to being seven?',
    'What did you want to be as a kid? And now?',
    'Tell me two truths and a lie. I love being wrong',
    'What was the last thing you learned by accident?',
    'Which emoji do you use far too much?',
    'What would your pet say about you?',
    'Pineapple on pizza: discuss',
  ],
  1,
)

export const prideIcebreakers = numbered(
  [
    "What's your favorite Pride memory?",
    'Which song has to be on every parade playlist?',
    'Who was your first celebrity crush? Be honest',
    'Glitter: how much is too much?',
    'Which character made you feel seen?',
    'What would you tell your fifteen-year-old self?',
    "What's on your sign this year?",
    'Best queer movie for a rainy Sunday?',
  ],
  101,
)
