const aboutLevels =
  'We believe in connections between like-minded people so we’re bringing you together with folks that demonstrated similar values. Same mindset, new people!\n\nYour totem also reflects your personality, so you can understand other people better through their totems. You will discover new ones as you meet more folks of all strokes.'

export const swipesStrings = {
  friends: 'Friends',

  // The explanation of a person's level
  'level-description-title': 'no\nfilters',
  'no-filters-description':
    'We don’t believe in parceling human beings out with filters, so in your feed, you will see people  of all genders, sexualities, bodies, and backgrounds—unfiltered.',
  'your-level': 'Your level',
  'purple-level-description': `The quiz currently shows that you are truly young at heart.\n\n${aboutLevels}`,
  'orange-level-description': `The quiz currently shows that you are a bit of an “old soul.” \n\n${aboutLevels}`,

  // The screens that announce a match
  'match-congratulations-title': "It's a match!",
  'match-congratulations-screen-subtitle': "Don't wait! Take the first step",
  'super-match-congratulations-title': 'Super Match!',
  'super-match-congratulations-screen-subtitle': 'Matched via Super Like',
  'say-hi': 'Say hi...',
  'tap-to-start-chat': '{0} LEFT! TAP TO START CHAT',
  'start-chat': 'TAP TO START CHAT',
  'mutual-interests': 'mutual interests',

  // The banner for the five people who are suggested each day, called stars
  'here-is-your': 'HERE IS YOUR',
  'five-start': '5 STARS',

  // The last page of the feed
  'no-users-title-1': "You're\na dream!",
  'no-users-text-1': 'Shout out to one of our day ones!',
  'no-users-title-2': 'You’ve seen all\nthe new faces!',
  'no-users-text-2': 'There will be more of them soon',
  'no-users-text-3':
    'We appreciate you being an early adopter — thanks for helping us improve our product!\n\nWe like open-minded people and will be glad to see you keep that same energy.\n\nThanks for your effort!',
} as const
