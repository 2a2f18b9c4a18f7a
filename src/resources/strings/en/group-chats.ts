/**
 * Supplies the English wording for group chats: joining, muting, restrictions, reporting a message
 * and leaving. Some sentences are split so that a part can be styled or made tappable by itself,
 * and the spaces at the joints belong to the texts: 'You can ' + 'just mute' + ' group chat to
 * stop receiving push notifications.' Trimming the first or third part would run the words
 * together. The opening paragraph for leaving has two variants, one for the Pride chat, while
 * parts 2 and 3 exist once. Go by the value and not the key when choosing a text: 'join-chat' is
 * the invitation, but 'join-the-chat' reads 'joined the chat'.
 */
export const groupChatsStrings = {
  'join-fest': 'join fest',
  'join-chat': 'join chat',
  'join-the-chat': 'joined the chat',
  'chat-bot': 'Chat Bot',
  members: 'members',
  'search-members': 'Search members',
  'group-options': 'Leave or mute',
  'pride-chat-welcome-message':
    'Welcome to our special Pride chat! What this chat is for? We bet, here you’ll find lots of fire content 🔥\nWe’re proud to Pride with you!',
  'proud-to-pride-with-you': ' Proud to Pride with you Proud to Pride with you ',
  'group-reshuffled': 'Group chat was reshuffled',
  'whos-there': "See who's there",
  'check-it-out': 'Check it out',

  // Turning notifications off, and warnings in the chat
  mute: 'Mute',
  unmute: 'Unmute',
  'you-have-notifications-silenced': 'You have notifications silenced',
  'notify-anyway': 'Notify Anyway',
  'chat-muted-warning': 'You have been restricted from messaging here.',
  'chat-explicit-content-warning': 'We removed one or more messages from you that violates our rules.',

  // Reporting a message
  'report-message-title': 'Report Message',
  'report-message-subtitle':
    'Thank you for reporting. We are carefully check all group chats so our TOVRA users feel comfortable and safe',
  'report-message-spam': 'Spam',
  'report-message-fake': 'Fake profiles',
  'report-message-violence': 'Violence',
  'report-message-pornography': 'Pornography',
  'report-message-abuse': 'Abuse',

  // Leaving a group. "You can", "just mute" and the text after them form one sentence.
  'leave-chat': 'Leave chat',
  leave: 'leave',
  'oh-sweetheart': 'oh\nsweetheart',
  'leave-chat-description-1':
    'Are you sure you wanna leave this chat, full of dope like-minded spirits? Maybe the funniest meme ever will arrive straight away?',
  'leave-pride-chat-description-1':
    'Are You sure you wanna skip dope updates about special Pride events and interesting conversations?',
  'leave-chat-description-2': 'You can ',
  'just-mute': 'just mute',
  'leave-chat-description-3': ' group chat to stop receiving push notifications.',
  'ok-darling': 'ok,\ndarling',
  'happy-to-see-you': 'we were happy to see you here ❤️',
  'happy-to-see-you-re-join': 'We were happy to see you here! Btw, you can re-join the chat whenever you want',
} as const
