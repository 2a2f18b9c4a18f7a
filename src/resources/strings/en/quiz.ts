export const quizStrings = {
  // Questions for the name and the pronouns
  'quiz-name-question': 'What’s your name?',
  'quiz-pronouns-question': 'What are your pronouns?',
  'short-text-inapp-validation-error': "Something doesn't add up",
  'short-text-validation-error': 'Type 3 or more characters.',
  'guidelines-inapp-validation-error': 'Something against our guidelines',
  'guidelines-inapp-dont-use': "Please don't use it.",

  // The welcome screen for users of an earlier application. An example of the title is "Ann, welcome to TOVRA!".
  'welcome-app-title': 'welcome to TOVRA!',
  'welcome-app-subtitle': 'This is our new app for making friends',
  'welcome-app-description-title': 'A fresh start, nothing lost',
  'welcome-app-description-full':
    'You know us from our first app. Thank you for coming along! We took everything we learned there and built something new.\n\nPlease register once more. You’ll answer a few questions and meet your totem: a little creature with a personality like yours.\n\nYour progress, photos and chats are saved. They are waiting for you inside.\n\nSee you there!\nThe TOVRA team',

  // The result of the quiz
  'quiz-takes-longer': 'Your totem is taking its time…',
  'you-are-on': '{0} level!',
  'thinking-level-young': 'You’re truly young at heart',
  'thinking-level-old': 'You’re a bit of an “old soul”',
  'your-totem': 'Your totem',
  'your-perfect-match': 'Your perfect match',
  'let-s-go': 'Let’s go!',
  'start-quiz-again': 'Start the quiz again',
  'are-you-sure': 'Are you sure?\nYour answers will be cleared',
  'restart-quiz': 'Start again',
  'sign-up-to-save-results': 'Sign up to save\nyour results',

  // The description of a totem, and sharing the result
  'who-is': 'Who is it?',
  'share-text': 'Share it with your friends',
  'i-am-a': "I'm a \n{0}",
  'i-am-an': "I'm an \n{0}",
  'you-question': 'And you?',
  'i-found': 'I found\n{0}',
  messenger: 'Messenger',
  snapchat: 'Snapchat',
  twitter: 'Twitter',
  facebook: 'Facebook',
} as const
