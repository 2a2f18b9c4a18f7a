import { TotemType } from '@/core/enums'

export interface QuizAnswer {
  id: number
  text: string
  ageDifference: number
  meta?: { image: string }
  totems?: TotemType[]
}

export interface QuizQuestion {
  id: number
  order: number
  question: string
  isMultipleAnswers: boolean
  answers: QuizAnswer[]
}

type Answer = Pick<QuizAnswer, 'text' | 'ageDifference' | 'totems'> & { picture?: string }

const { Lally, Kittysu, EniA, Slolu, Duchu, Emion, Lachin, ExEl, Woffy, Lighy, Isum, Joouz } = TotemType

const plain = (text: string, ageDifference: number, ...totems: TotemType[]): Answer =>
  totems.length > 0 ? { text, ageDifference, totems } : { text, ageDifference }

const pictured = (picture: string, ...answer: Parameters<typeof plain>): Answer => ({ picture, ...plain(...answer) })

/**
 * The quiz questions. Each totem belongs to at most one answer of a question. Keep the order of the answers, because
 * the position of a slider determines the answer.
 */
const questions: readonly { question: string; answers: Answer[] }[] = [
  {
    question: 'What’s your\ncomfort food?',
    answers: [
      pictured('quiz-food-pizza', 'Cold pizza', -8),
      pictured('quiz-food-noodles', 'Midnight noodles', -3),
      pictured('quiz-food-soup', 'Grandma’s soup', 12),
      pictured('quiz-food-salad', 'A proper salad', 8),
    ],
  },
  {
    question: 'Your friends are a movie.\nWho do you play?',
    answers: [
      pictured('quiz-friends-hero', 'The hero', -5),
      pictured('quiz-friends-clown', 'The funny one', -8),
      pictured('quiz-friends-mastermind', 'The mastermind', 8),
      pictured('quiz-friends-snacks', 'The one with snacks', 4),
    ],
  },
  {
    question: 'Does any of this\nsound like you?',
    answers: [
      plain('I have forty tabs open, also in my head', -6),
      plain('I’ve waved back at somebody who wasn’t waving at me', -3),
      plain('I say hello to every dog', -6),
      plain('I read the end of the book first', 3),
      plain('My goodbyes take an hour', 10),
      plain('I have a favorite spoon', 12),
      plain('I’m early, so I wait around the corner', 16),
    ],
  },
  {
    question: 'Head or heart:\nwho drives?',
    answers: [
      plain('Head, with both hands on the wheel', 14, Isum, ExEl),
      plain('Head, but heart picks the music', 8, Kittysu, Lachin),
      plain('They take turns', 2, Duchu, Joouz, Emion),
      plain('Heart, but head holds the map', -4, Lighy, Lally),
      plain('Heart, and we’re already lost', -10, Woffy, EniA, Slolu),
    ],
  },
  {
    question: 'Which one is you?',
    answers: [
      plain('Wild\nheart', -12, Woffy, EniA, Emion),
      plain('Deep\nthinker', 10, Isum, Lighy, Duchu),
      plain('Born\nboss', 8, Kittysu, ExEl, Lachin),
      plain('Soft\nsoul', -2, Lally, Joouz, Slolu),
    ],
  },
  {
    question: 'A friend is upset with you.\nWhat now?',
    answers: [
      plain('I ask what I did, right away', 5, ExEl, Kittysu, Woffy),
      plain('I sleep on it and come back with a good sentence', 14, Isum, Lachin, Lighy),
      plain('I make tea and listen', 12, Slolu, EniA, Duchu),
      plain('I send a silly picture and hope', -14, Emion, Lally, Joouz),
    ],
  },
  {
    question: 'Who would you like\nby your side?',
    answers: [
      plain('A partner in crime', -12, Emion, Woffy),
      plain('A calm harbor', 14, Slolu, Duchu, Lighy),
      plain('Somebody who argues back', 4, Isum, ExEl),
      plain('My best friend, plus kissing', -4, Joouz, EniA, Lally),
      plain('Somebody with a plan', 10, Kittysu, Lachin),
    ],
  },
  {
    question: 'Which line\ncould be yours?',
    answers: [
      plain('“I made a list.”', 18, Lachin, Isum, Duchu),
      plain('“What could possibly go wrong?”', -15, Emion, Woffy, EniA),
      plain('“Five more minutes.”', -8, Lally, Lighy, Joouz),
      plain('“Leave it to me.”', 8, Kittysu, ExEl, Slolu),
    ],
  },
  {
    question: 'The same thing every day.\nHow does that sound?',
    answers: [
      plain('Help, let me out', -15, Lally, Emion),
      plain('Fine, until Tuesday', -6, EniA, Woffy),
      plain('Some days yes, some days no', 0, Lighy, Joouz, ExEl),
      plain('Rather nice, in fact', 10, Duchu, Isum),
      plain('My mug has a place of its own', 22, Kittysu, Lachin, Slolu),
    ],
  },
  {
    question: 'A new friend goes by “they”.\nEasy for you?',
    answers: [plain('Yes', -5), plain('No', 20)],
  },
  {
    question: 'It’s Friday night.\nWhere are you?',
    answers: [
      plain('Out, and I know everybody here', -12, Woffy, EniA, Kittysu),
      plain('Out, with my three favorite people', -4, ExEl, Emion, Joouz),
      plain('On the sofa, but do call me', 6, Lally, Slolu, Duchu),
      plain('At home. The phone is in another room', 15, Lachin, Lighy, Isum),
    ],
  },
  {
    question: 'What draws you\nto people?',
    answers: [
      plain('They’re wonderfully weird', -8, Emion, Lally),
      plain('They’re kind to waiters', 10, Slolu, EniA, Lighy),
      plain('They know odd facts about octopuses', 4, Isum, Duchu),
      plain('They’re calm when I’m not', 12, Joouz, Lachin),
      plain('They say yes first and think later', -10, Kittysu, ExEl, Woffy),
    ],
  },
  {
    question: 'Where do we find you\nat a party?',
    answers: [
      pictured('quiz-party-dance', 'Already dancing', -12, Woffy, EniA),
      pictured('quiz-party-karaoke', 'Hogging the mic', -10, Kittysu, Emion),
      pictured('quiz-party-kitchen', 'In the kitchen', 8, Slolu, Joouz),
      pictured('quiz-party-cat', 'With the cat', 6, Lighy, Lachin),
      pictured('quiz-party-games', 'Rolling the dice', 5, Isum, ExEl),
      pictured('quiz-party-stars', 'Under the stars', 8, Lally, Duchu),
    ],
  },
  {
    question: 'Who plays at\nyour dream concert?',
    answers: [
      pictured('quiz-artist-pop', 'A pop star with fireworks', -8),
      pictured('quiz-artist-band', 'A band from a garage', 0),
      pictured('quiz-artist-dj', 'A DJ until sunrise', -12),
      pictured('quiz-artist-orchestra', 'A whole orchestra', 25),
    ],
  },
]

/** Returns the quiz questions with the URLs of their pictures. `resourceHost` is a URL that ends with "/". */
export const createQuizQuestions = (resourceHost: string): QuizQuestion[] =>
  questions.map(({ question, answers }, index) => {
    const id = index + 1
    return {
      id,
      order: id,
      question,
      isMultipleAnswers: false,
      answers: answers.map(({ picture, ...answer }, position) => ({
        id: id * 10 + position + 1,
        ...answer,
        ...(picture && { meta: { image: `${resourceHost}images/${picture}.png` } }),
      })),
    }
  })
