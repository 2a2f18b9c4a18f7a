import { filter, interval, map, Subject, skip, take } from 'rxjs'
import { errorMessageOf } from '@/core/errors'
import { Session } from '@/core/session'
import { SECOND } from '@/core/utilities/duration'
import { isRecord } from '@/core/utilities/is-record'
import { unityModule } from '@/platform/three-d-view/three-d-view'
import { Header, LoadingFinished, UnityCommands } from './messages'

export interface UnityRequest {
  type: UnityCommands
  Header?: string | undefined
  Values?: string[]
  CharacterName?: string
}

export interface UnityResponse {
  Type?: number
  Header: string
  CallbackDataArray: string[]
  Guid?: number
  /** Of a request that was given up: what the engine says to it in the end. */
  late?: Promise<UnityResponse>
}

const ANSWER_TIME = 10
const PRELOAD_TIME = 60
const preloads = [
  UnityCommands.PreloadFirstLevelAnimations,
  UnityCommands.PreloadHappylAnimations,
  UnityCommands.PreloadAllAnimations,
  UnityCommands.PreloadSkin,
  UnityCommands.PreloadRoomItem,
  UnityCommands.PreloadSuit,
  UnityCommands.PreloadLeather,
  UnityCommands.PreloadEyes,
]

const completions = new Map<number, (reply: UnityResponse) => void>()
let lastRequestId = 0

const failure = (error: string): UnityResponse => ({ Header: Header.Failure, CallbackDataArray: [error, ''] })

/** Seconds in the background don't count: the engine rests there. */
export const foregroundTimer = (count: number) =>
  interval(SECOND).pipe(
    filter(() => Session.active),
    skip(count - 1),
    take(1),
  )

/** Asks the engine for something. The promise always comes true: a failure is an answer whose header says "error". */
export const makeRequest = ({ type, ...subject }: UnityRequest) => {
  if (!unityModule) return Promise.resolve(failure('There is no 3D engine'))
  lastRequestId += 1
  const Guid = lastRequestId
  const { Header, Values, CharacterName } = subject
  const reply = new Promise<UnityResponse>((resolve) => completions.set(Guid, resolve))
  try {
    unityModule.postMessageToUnityManager(JSON.stringify({ Type: type, Header, Values, CharacterName, Guid }))
  } catch (error) {
    completions.delete(Guid)
    return Promise.resolve(failure(errorMessageOf(error)))
  }

  return new Promise<UnityResponse>((resolve) => {
    const waiting = foregroundTimer(preloads.includes(type) ? PRELOAD_TIME : ANSWER_TIME).subscribe(() =>
      resolve({ ...failure('The 3D engine has not answered'), late: reply }),
    )
    reply.then((answer) => {
      waiting.unsubscribe()
      resolve(answer)
    })
  })
}

const notices$ = new Subject<UnityResponse>()

/** What went wrong inside the engine. */
export const unityExceptions$ = notices$.pipe(filter(({ Type }) => Type === UnityCommands.InternalException))

const loadingFinished$ = notices$.pipe(filter(({ Type }) => Type === UnityCommands.LoadingFinished))

export const characterLoaded$ = loadingFinished$.pipe(filter((notice) => notice.Header === LoadingFinished.Character))

/** The reaction that now plays, or "None". */
export const totemReactionStates$ = loadingFinished$.pipe(
  filter((notice) => notice.Header === LoadingFinished.AnimationState && notice.CallbackDataArray[1] === 'Reaction'),
  map((notice) => notice.CallbackDataArray[2]),
)

const parse = (text: string): UnityResponse | undefined => {
  try {
    const message: unknown = JSON.parse(text)
    if (!isRecord(message)) return undefined
    const { CallbackDataArray } = message
    return { ...message, CallbackDataArray: Array.isArray(CallbackDataArray) ? CallbackDataArray : [] } as UnityResponse
  } catch {
    return undefined
  }
}

const receive = (text: string) => {
  const message = parse(text)
  if (!message) return
  if (message.Type === UnityCommands.InternalException || message.Type === UnityCommands.LoadingFinished) {
    notices$.next(message)
  } else if (message.Guid) {
    completions.get(message.Guid)?.(message)
    completions.delete(message.Guid)
  }
}

let listenerId: string | number | undefined

/** Once for the process. */
export const listenToEngine = () => {
  listenerId ??= unityModule?.addStringMessageListener(receive)
}

export const removeMessageListener = () =>
  listenerId === undefined ? undefined : unityModule?.removeMessageListener(listenerId)
