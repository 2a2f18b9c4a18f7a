import type { MessageReactionType } from '@/core/enums'

/** The name of a reaction for screen readers, such as "red heart". */
export const getReactionName = (reaction: MessageReactionType) => reaction.replace(/[A-Z]/g, ' $&').toLowerCase()
