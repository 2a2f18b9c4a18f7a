/** The button of a notification that can be answered in place. */
export const REPLY_ACTION = 'Reply'
