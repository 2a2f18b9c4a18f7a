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
  /** The members whose name contains the search text. Undefined without a search. */
  found?: Listed & { text: string }
  /** `waiting`: the search takes long, so the list shows results from the members that are already loaded. */
  state: 'searching' | 'waiting' | 'loading' | 'failed' | 'done'
}

/** In ms. If a search takes longer, its state changes to `waiting`. */
const PATIENCE = SECOND

/** Searches the members that are already loaded. */
const findHere = (text: string, { members, membersIds }: Listed = emptyGroupMembers) => ({
  text,
  members,
  membersIds: membersIds.filter((userId) => members[userId]?.name.toLowerCase().includes(text.toLowerCase())),
})

/**
 * Fetches the members of a group while the user scrolls. With a search text, fetches the members whose name contains
 * this text.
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

  /**
   * Fetches one page after another. The list can change meanwhile, so the number of loaded members decides which page
   * is next.
   */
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
    /** Searches for members by name. An empty text shows all members again. */
    search: (text: string) => texts$.next(text),
    /** Call this when the user reaches the end of the list. */
    readMore: () => ends$.next(),
    stop: () => running.unsubscribe(),
  }
}

const done = { state: 'done' } as const
const failed = { state: 'failed' } as const
