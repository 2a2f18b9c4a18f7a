/**
 * Supplies the English wording for a conversation: the input field, warnings about messages to
 * people who haven't matched, spoken button labels and the message menu. The const assertion makes
 * the properties read-only and keeps each text as a literal type, so a mistyped key is a compile
 * error, though nothing is frozen at run time. In 'reply-to' the caller fills {0}, so 'Ann' gives
 * "Reply to Ann". The allowance of 3 messages in 'chat-invites-warning' is fixed text and has to
 * be edited by hand if that number changes. 'send' and 'send-message' differ: the first is upper
 * case, the second is for screen readers.
 */
export const chat = {
  'type-here': 'Type here...',
  send: 'SEND',
  'ask-a-question': 'Ask a question\n(you need to answer it too)',
  'icebreaker-message-subtitle': 'You both should answer it',
  expires: 'EXPIRES',
  'sent-a-sticker': 'Sent a sticker',
  sticker: 'Sticker',
  'chat-invites-warning':
    'You haven’t matched with them yet.\nIf you really want to, you can try using an Opening Line.\nIt gives you 3 messages, so be smart. Good luck!',
  'chat-invites-exhausted-warning': 'You made your move.\nPlease wait for their reply',
  'chat-upload-media-error': 'An error occured while uploading. Please try again.',

  // What a screen reader calls the buttons that are a picture alone
  'attach-media': 'Photo or video',
  'open-panel': 'Animated pictures and stickers',
  'close-panel': 'Back to the keyboard',
  'send-message': 'Send',
  'newest-message': 'To the newest message',
  'stop-reply': 'Cancel the answer',
  'stop-edit': 'Cancel the change',

  // Message menu
  'message-menu': 'Message',
  'edit-message': 'Edit Message',
  'reply-to': 'Reply to {0}',
  edited: 'edited',
  resend: 'Resend',
  'delete-for-everyone': 'Delete for everyone',
  'delete-for-me': 'Delete for me',
  'text-copied': 'Text copied to clipboard',
} as const
