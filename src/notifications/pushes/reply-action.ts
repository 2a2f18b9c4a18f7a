/** The name of the action with which the user replies to a message in its notification. */
export const REPLY_ACTION = 'Reply'
