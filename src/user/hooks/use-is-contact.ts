import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** Whether there is a chat with somebody. */
export const useIsContact = (userId: string) => useStream(context.contacts.selectors.isContact$(userId))
