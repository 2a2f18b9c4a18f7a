import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { openFromOutside } from '../navigation-block'
import { RootRoutes, SwipesRoutes } from '../routes'

/** Opens a group's chat for the signed-in user. If they aren't a member, they join first. */
export const openGroup = async (groupId: string) => {
  const { selectors, actions } = context.groupChats
  const outcome = await outcomeOf(actions.enterGroup, { groupId })
  if (outcome === 'done') openFromOutside(RootRoutes.GroupChat, { groupId })
  if (outcome !== 'failed') return
  openFromOutside(SwipesRoutes.Swipes)
  const payload = { error: selectors.error }
  Logger.error({ service: LoggerServices.DynamicLinks, message: LoggerMessages.DynamicLinksJoinGroupError, payload })
}
