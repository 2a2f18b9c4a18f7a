import {
  BehaviorSubject,
  concatMap,
  defer,
  EMPTY,
  map,
  merge,
  type Observable,
  Subject,
  scan,
  share,
  startWith,
  switchMap,
  takeUntil,
  timer,
} from 'rxjs'
import { context } from '@/context'
import { repeatUntilDone } from '@/core/retries'
import { SECOND } from '@/core/utilities/duration'
import { emptyGroupMembers, type GroupMembersRecord, MEMBERS_PAGE_SIZE } from '@/models/group-chats/group-members'

type Listed = Pick<GroupMembersRecord, 'members' | 'membersIds'>

interface Reading {
  /** Those whose name holds the text that is searched for. */
  found?: Listed & { text: string }
  /** `waiting`: the answer to a search takes so long that those who are known already show meanwhile. */
  state: 'searching' | 'waiting' | 'loading' | 'failed' | 'done'
}

const PATIENCE = SECOND

/** Among those who are known. */
const findHere = (text: string, { members, membersIds }: Listed = emptyGroupMembers) => ({
  text,
  members,
  membersIds: membersIds.filter((userId) => members[userId]?.name.toLowerCase().includes(text.toLowerCase())),
})

/**
 * Reads who is in a group: by name, as far as somebody scrolls, or those whose name holds a text. What fails is asked for
 * again, and an answer to an older text counts no more.
 */
export const createMembersFetcher = (groupId: string) => {
  const { actions, selectors } = context.groupChats
  const reading$ = new BehaviorSubject<Reading>({ state: 'loading' })
  const texts$ = new BehaviorSubject('')
  const ends$ = new Subject<void>()

  const search = (text: string) =>
    defer(() => {
      let found: Reading['found']
      const onSuccessCallback = (_: number, listed: Listed) => {
        found = { text, ...listed }
      }
      const here = () => findHere(text, selectors.membersOfGroup(groupId))
      const answers$ = repeatUntilDone(actions.getGroupMembersFiltered, {
        groupId,
        nameSubstring: text,
        onSuccessCallback,
      }).pipe(
        map((outcome) => (outcome === 'done' ? ({ state: 'done', found } as const) : { ...failed, found: here() })),
        share(),
      )
      const meanwhile$ = timer(PATIENCE).pipe(map(() => ({ state: 'waiting', found: here() }) as const))
      return merge(meanwhile$.pipe(takeUntil(answers$)), answers$)
    }).pipe(startWith({ state: 'searching' } as const))

  const readPage = (page: number) =>
    repeatUntilDone(actions.getGroupMembers, { groupId, page }).pipe(
      map((outcome) => (outcome === 'done' ? done : failed)),
      startWith({ state: 'loading' } as const),
    )

  /** The list may have begun anew meanwhile, or may lack somebody whom the server has moved to another page. */
  const readPages = () => {
    let page = 0
    let lengthBefore = 0
    const readNext = () => {
      const { membersIds, count = 0 } = selectors.membersOfGroup(groupId) ?? emptyGroupMembers
      page = membersIds.length === lengthBefore ? page + 1 : Math.floor(membersIds.length / MEMBERS_PAGE_SIZE)
      lengthBefore = membersIds.length
      return page * MEMBERS_PAGE_SIZE < count ? readPage(page) : EMPTY
    }
    return ends$.pipe(
      startWith(undefined),
      concatMap((_, place) => (place === 0 ? readPage(0) : readNext())),
      startWith({ found: undefined }),
    )
  }

  const running = texts$
    .pipe(
      switchMap((text): Observable<Partial<Reading>> => (text ? search(text) : readPages())),
      scan((reading: Reading, change) => ({ ...reading, ...change }), reading$.value),
    )
    .subscribe(reading$)

  return {
    reading$: reading$.asObservable(),
    /** Everybody, without a text. */
    search: (text: string) => texts$.next(text),
    /** Somebody has come to the end of the list. */
    readMore: () => ends$.next(),
    stop: () => running.unsubscribe(),
  }
}

const done = { state: 'done' } as const
const failed = { state: 'failed' } as const
