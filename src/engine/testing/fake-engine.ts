import type { UnityModule } from '@/platform/three-d-view/three-d-view'
import { Header, LoadingFinished, UnityCommands } from '../messages'

interface Request {
  Type: UnityCommands
  Header?: string
  Values?: string[]
  CharacterName?: string
  Guid: number
}

interface Answer {
  Header: string
  CallbackDataArray: string[]
}

let listener = (_text: string) => {}
let posted: string[] = []

const send = (message: object) => listener(JSON.stringify(message))

const textOf = ({ Type, Header, Values = [], CharacterName }: Request) =>
  [UnityCommands[Type], Header, ...Values, CharacterName].filter(Boolean).join(' ')

const answer = async (request: Request) => {
  const ask = fakeEngine.answers[request.Type]
  const reply = await (ask ? ask(request) : {})
  if (reply) send({ Type: request.Type, Header: Header.Fulfilled, CallbackDataArray: [], ...reply, Guid: request.Guid })
}

/**
 * A simulated 3D engine. Tests use it in place of the real one:
 * `vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))`
 */
export const fakeEngine = {
  /**
   * The functions that respond to commands. If a function returns undefined, there is no response. Commands without a
   * function succeed.
   */
  answers: {} as {
    [Type in UnityCommands]?: (request: Request) => Partial<Answer> | undefined | Promise<Partial<Answer>>
  },

  /** Returns the commands that were sent since the previous call, such as "CharacterState Mood Happy totem1". */
  heard() {
    const heard = posted
    posted = []
    return heard
  },

  notify: (header: LoadingFinished, ...data: string[]) =>
    send({ Type: UnityCommands.LoadingFinished, Header: header, CallbackDataArray: data }),
  finishCharacter: () => fakeEngine.notify(LoadingFinished.Character),
  endReaction: () => fakeEngine.notify(LoadingFinished.AnimationState, 'totem1', 'Reaction', 'None'),
  fail: (error: string, stack: string) =>
    send({ Type: UnityCommands.InternalException, CallbackDataArray: [error, stack] }),
}

export const has3dView = () => true

export const unityModule: UnityModule = {
  postMessageToUnityManager(text) {
    const request: Request = JSON.parse(text)
    posted.push(textOf(request))
    void answer(request)
  },
  addStringMessageListener(next) {
    listener = next
    return 1
  },
  removeMessageListener() {},
  pause: () => void posted.push('pause'),
  resume: () => void posted.push('resume'),
}
