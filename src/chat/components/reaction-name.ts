import type { MessageReactionType } from '@/core/enums'

/** "red heart", for screen readers. */
export const getReactionName = (reaction: MessageReactionType) => reaction.replace(/[A-Z]/g, ' $&').toLowerCase()
