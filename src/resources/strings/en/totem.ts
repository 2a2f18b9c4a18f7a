export const totemStrings = {
  // Labels for screen readers
  'totem-hints': 'How the bars fill',
  'friendship-level': 'Friendship level {0}',
  'friendship-hints': 'How your friendship grows',
  locked: 'Not unlocked yet',
  'get-treats': 'More treats in the shop',

  // Hints on how to fill the bars for the totem's needs. The texts 1 to 5 are one paragraph. Texts 2 and 4 are bold.
  'totem-hint-food1': 'Keep your totem fed! ',
  'totem-hint-food2': 'Upload, swipe, message, like and superlike',
  'totem-hint-food3': ' to earn leaves. Then spend them on ',
  'totem-hint-food4': 'Food',
  'totem-hint-food5': ' in the shop.',
  'totem-hint-fun1': 'Your totem loves to play! ',
  'totem-hint-fun2': 'Swipe in the feed and upload content',
  'totem-hint-fun3': ' to fill this bar, or get something from ',
  'totem-hint-fun4': 'Fun',
  'totem-hint-fun5': ' in the shop.',
  'totem-hint-convo1': 'Your totem loves to talk! ',
  'totem-hint-convo2': 'Message, like and superlike',
  'totem-hint-convo3': ' to fill this bar, or get something from ',
  'totem-hint-convo4': 'Convo',
  'totem-hint-convo5': ' in the shop.',

  // Categories of outfit items
  'skin-tones': 'Skin',
  eyes: 'Eyes',
  accessories: 'Accessories',
  'ready-made-looks': 'Whole looks',
  rooms: 'Rooms',

  'treat-refused': 'Oops, that one got lost on the way. Try again!',

  // Reaching a new friendship level, and gifts from the totem
  'friends-up': 'friends up!',
  'take-a-look': 'take a look!',
  'friends-gifts': 'Friends bring\ngifts!',
  'friends-gifts-subtitle': 'Your totem got one for you!',
  'whats-there': "whats's there?",

  // The screen with the friendship levels
  bonus: 'Bonus',
  'hours-left': '{0}H LEFT',
  'minutes-left': '{0}MIN LEFT',
  'friendship-hint-paws-main':
    'The five paws are the five levels of your friendship. The green timer shows how long your totem’s bars need to stay green until the next one.',
  'friendship-hint-paws-next': 'Got it!',
  'friendship-hint-bonus-main':
    'New levels bring bonuses, and you keep them as you go up. The next ones unlock when the timer runs out.',
  'friendship-hint-bonus-next': 'Nice!',
  'friendship-hint-timer-main': 'Keep your totem’s bars green, and the next level will come sooner.',
  'friendship-hint-timer-next': 'Let’s go!',

  // Bonuses that the user gets for the friendship levels
  'mood-ring-card-title': 'Mood ring',
  'mood-ring-card-description': 'A ring in the bottom menu shows how your totem feels.',
  'in-for-a-treat-card-title': 'In for a treat',
  'in-for-a-treat-card-description': 'A free treat for your totem. Yum!',
  'superpowers-card-title': 'Superpowers',
  'superpowers-card-description': 'Your totem brings you free superpowers from time to time.',
  'customize-this-card-title': 'Customize this',
  'customize-this-card-description': 'One free item to give your totem a new look.',
  'icebreaker-card-title': 'Icebreaker',
  'icebreaker-card-description': 'A new button in your chats gives you a question to start with.',
  'surprise-card-title': 'Surprise',
  'surprise-card-description': 'A free outfit for your totem. Which one? You’ll see!',
  'matchmaker-card-title': 'Matchmaker',
  'matchmaker-card-description': 'Your totem sets you up with your perfect match.',
  'five-stars-card-title': 'Five stars',
  'five-stars-card-description': 'Your totem picks five new people for you to meet.',
  'pimp-my-app-card-title': 'Pimp my app',
  'pimp-my-app-card-description': 'New themes and frames for your profile.',
  'bracelet-card-title': 'Bracelet',
  'bracelet-card-description': 'A friendship bracelet for the two of you.',
} as const
