import { filter, firstValueFrom, from, lastValueFrom, takeUntil } from 'rxjs'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { triesOf } from '@/core/tries'
import { signedOut$ } from '@/models/auth/auth-news'
import { Navigator } from '../navigator'
import type { Destination } from '../route-params'
import { RootRoutes, SwipesRoutes } from '../routes'

const enter = async (groupId: string): Promise<Destination> => {
  const { selectors, actions } = context.groupChats
  const isMember = () => selectors.getGroupById(groupId) !== undefined

  await firstValueFrom(selectors.user$.pipe(filter(({ id }) => id !== '')))
  if (!isMember()) await lastValueFrom(triesOf(actions.getMyGroup, undefined))
  if (!isMember() && (await outcomeOf(actions.joinGroup, { groupId })) !== 'done') {
    const payload = { error: selectors.error }
    Logger.error({ service: LoggerServices.DynamicLinks, message: LoggerMessages.DynamicLinksJoinGroupError, payload })
    return [SwipesRoutes.Swipes]
  }
  await firstValueFrom(selectors.getGroupById$(groupId).pipe(filter(Boolean)))
  return [RootRoutes.GroupChat, { groupId }]
}

/** Opens a group's chat for whoever is signed in. Who isn't in the group joins it first. */
export const openGroup = (groupId: string) =>
  from(enter(groupId))
    .pipe(takeUntil(signedOut$))
    .subscribe((destination) => Navigator.navigate(...destination))
