import {
  concatMap,
  distinctUntilChanged,
  EMPTY,
  filter,
  groupBy,
  map,
  merge,
  mergeMap,
  Observable,
  pairwise,
  Subject,
  Subscription,
  switchMap,
  takeUntil,
  throttleTime,
} from 'rxjs'
import { createServerEventListener, WsEventType } from '@/api/events'
import { GCConnection } from '@/api/group-chat'
import { LoadState } from '@/core/framework'
import { repeatUntilDone, waitBeforeRetry } from '@/core/retries'
import { SECOND } from '@/core/utilities/duration'
import type { GroupChatsDeps } from './group-chats-deps'
import type { GroupChatsState } from './group-chats-state'
import { subscribeToGroupEvents } from './group-events'
import { getGroupMembersAction } from './use-cases/get-group-members'
import { getNewMessagesAction } from './use-cases/get-messages'
import { getMyGroupAction } from './use-cases/get-my-group'
import { authorizeAction, getMyTagsAction } from './use-cases/sign-in'

const onEvent = createServerEventListener('group-chats')

/** Emits when the server has created the user's account for the group chats, some seconds after the sign-up. */
const userCreated$ = new Observable<true>((news) => onEvent(WsEventType.UserCreated, () => news.next(true)))

/** Returns the id of the open chat if its messages couldn't be fetched when it was opened, else undefined. */
const chatThatFailed = ({ openGroupId = '', groups, groupMessages }: GroupChatsState) =>
  openGroupId in groups && groupMessages.get(openGroupId)?.loads.initial === LoadState.Rejected
    ? openGroupId
    : undefined

/** Signs in whenever the connection opens, fetches missed changes, and handles server events. */
export const keepGroupChatsUpToDate = (deps: GroupChatsDeps) => {
  const groupsOutdated$ = new Subject<void>()
  const chatOutdated$ = new Subject<string | undefined>()
  const membersOutdated$ = new Subject<string>()
  const readGroups = () => groupsOutdated$.next()

  /** Fetches a chat's newest messages. Retries until this succeeds or another chat is opened. */
  const readChat = (groupId: string) => {
    const closed$ = deps.state$.pipe(filter(({ openGroupId }) => openGroupId !== groupId))
    return repeatUntilDone(getNewMessagesAction, { groupId }).pipe(takeUntil(closed$))
  }

  const readWhatWasMissed = () => {
    readGroups()
    const { openGroupId } = deps.getState()
    chatOutdated$.next(openGroupId)
    if (openGroupId) membersOutdated$.next(openGroupId)
    return repeatUntilDone(getMyTagsAction, undefined)
  }
  const signInAndRead = () =>
    repeatUntilDone(authorizeAction, {}).pipe(
      filter((outcome) => outcome === 'done'),
      switchMap(readWhatWasMissed),
    )
  const markMessagesOutdated = () => {
    for (const history of deps.getState().groupMessages.values())
      deps.markOutdated('group-chats.connection', { history })
  }

  /** If the open chat couldn't be fetched, emits its id when it is time for a retry. */
  const unopened$ = deps.state$.pipe(
    map(chatThatFailed),
    distinctUntilChanged(),
    switchMap((groupId) => (groupId ? waitBeforeRetry(1).pipe(map(() => groupId)) : EMPTY)),
  )

  const newGroup$ = deps.state$.pipe(
    map(({ groupsIds }) => groupsIds),
    distinctUntilChanged(),
    pairwise(),
    concatMap(([before, now]) => now.filter((groupId) => !before.includes(groupId))),
  )

  const running = new Subscription()
  for (const listening of [
    groupsOutdated$.pipe(switchMap(() => repeatUntilDone(getMyGroupAction, undefined))).subscribe(),
    merge(chatOutdated$, unopened$)
      .pipe(switchMap((groupId) => (groupId ? readChat(groupId) : EMPTY)))
      .subscribe(),
    membersOutdated$
      .pipe(
        groupBy((groupId) => groupId),
        mergeMap((group$) => group$.pipe(throttleTime(SECOND, undefined, { leading: true, trailing: true }))),
      )
      .subscribe((groupId) => getGroupMembersAction({ groupId, isRenewal: true })),
    newGroup$.subscribe((groupId) => getGroupMembersAction({ groupId })),
    GCConnection.isAuthorized$.pipe(filter((isAuthorized) => !isAuthorized)).subscribe(markMessagesOutdated),
    merge(GCConnection.isOnline$, userCreated$)
      .pipe(switchMap((isOnline) => (isOnline ? signInAndRead() : EMPTY)))
      .subscribe(),
    onEvent(WsEventType.UserAddedToGroup, readGroups),
    onEvent(WsEventType.GroupReshuffled, readGroups),
    ...subscribeToGroupEvents(deps, { readGroups, readMembers: (groupId) => membersOutdated$.next(groupId) }),
  ])
    running.add(listening)
  return running
}
