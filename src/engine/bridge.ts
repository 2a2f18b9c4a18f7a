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
  /** Resolves with a response that arrives after the time limit. Undefined if there was no timeout. */
  late?: Promise<UnityResponse>
}

// In seconds. How long to wait for a response of the 3D engine. Preloading takes longer than other commands.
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

/**
 * Emits once, after `count` seconds in the foreground. Time in the background doesn't count, because the 3D engine is
 * paused.
 */
export const foregroundTimer = (count: number) =>
  interval(SECOND).pipe(
    filter(() => Session.active),
    skip(count - 1),
    take(1),
  )

/**
 * Sends a command to the 3D engine, and resolves with the response. Never rejects. After a failure, the response has
 * the header "error".
 */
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

/** Emits errors that happen inside the 3D engine. */
export const unityExceptions$ = notices$.pipe(filter(({ Type }) => Type === UnityCommands.InternalException))

const loadingFinished$ = notices$.pipe(filter(({ Type }) => Type === UnityCommands.LoadingFinished))

export const characterLoaded$ = loadingFinished$.pipe(filter((notice) => notice.Header === LoadingFinished.Character))

/**
 * Emits the name of the totem's reaction when the reaction's animation begins. Emits "None" when the animation ends.
 */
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

/** Subscribes to the messages of the 3D engine. Further calls have no effect. */
export const listenToEngine = () => {
  listenerId ??= unityModule?.addStringMessageListener(receive)
}

export const removeMessageListener = () =>
  listenerId === undefined ? undefined : unityModule?.removeMessageListener(listenerId)
