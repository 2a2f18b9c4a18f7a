export const contactsStrings = {
  chats: 'Chats',
  'group-chats': 'Group chats',
  'personal-chats': 'Personal chats',
  'your-turn': 'YOUR TURN',
  'deleted-message': 'Deleted message',

  // The preview of the newest message in a chat
  'chat-message-photo-content-placeholder': 'Photo',
  'chat-message-video-content-placeholder': 'Video',
  'chat-message-cheer-content-placeholder': 'Gift',
  'send-message-now': 'Send message now...',
  'pride-chat-preview-message': 'Pride Events & Convo',
  'blogger-chat-preview-message': 'Chat felt like weekends',

  // Shown in place of an empty list
  'contacts-list-placeholder-title': 'Chats are coming...',
  'contacts-list-placeholder-subtitle': 'Message other people to see conversations here.',
  'likes-list-placeholder-title': 'Likes are coming...',
  'likes-list-placeholder-subtitle': 'The more people you like,\nthe more matches you receive.',
  'matches-list-placeholder-title': 'Matches are coming...',
  'matches-list-placeholder-subtitle': 'The more people you like,\nthe more matches you receive.',
  'go-swipe': 'Go Swipe!',
  'do-more-likes': 'JUST\nDO\nMORE\nLIKES',
  'see-who-likes': 'SEE\nWHO\nLIKES\nYOU',

  // Shown when notifications are turned off
  'enable-notifications': 'Enable notifications and never miss messages and matches',
  'enable-notifications-from': 'Enable notifications and never miss messages and matches from {0}',
  'turn-on': 'Turn on',

  // Labels in the lists of likes and matches
  'super-liked-hint-in-list': 'Super like',
  'super-like-match-hint': 'Super Match',

  // Days until the perfect match. The texts "part1" to "part3" form one line.
  'days-until-perfect-match': '{0} DAYS until the PERFECT MATCH',
  'days-until-perfect-match-title': '{0} DAYS UNTIL\nPERFECT MATCH',
  'Whats-there': "What's there?",
  'just-days-to-go-part1': 'JUST ',
  'just-days-to-go-part2': '{0} DAYS ',
  'just-days-to-go-part3': 'TO GO',

  // The five people who are suggested each day, called stars
  'todays-stars': "TODAY'S 5 STARS",
  'expire-in': 'EXPIRE IN',
} as const
