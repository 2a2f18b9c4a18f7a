import { context } from '@/context'
import { useCurrentUserId } from './current-user'
import { useStream } from './use-stream'

/** The kinds of totems that the user has met. */
export const useKnownTotems = () => {
  const userId = useCurrentUserId()
  const { totemIds: knownTotems, isLoading } = useStream(context.currentUser.selectors.knownTotems$)
  const isKnownTotem = (totemId: string) => knownTotems?.includes(totemId) ?? false
  const updateKnownTotems = (totemId: string) => {
    if (totemId && !isKnownTotem(totemId)) context.currentUser.actions.updateKnownTotems({ userId, totemId })
  }
  return { isLoading, knownTotems, isKnownTotem, updateKnownTotems }
}
