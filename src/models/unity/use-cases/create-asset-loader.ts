import { timer } from 'rxjs'
import { type ActionOptions, LoadState } from '@/core/framework'
import { Logger, LoggerServices, type UnityMessages } from '@/core/logger'
import { sideBySide, type Work } from '@/core/work'
import type { UnityResponse } from '@/engine/bridge'
import { Header } from '@/engine/messages'
import { has3dView } from '@/platform/three-d-view/three-d-view'
import type { UnityDeps } from '../unity-reducers'
import { getLoadStates, isAssetLoaded, storeToPersistence, type UnityAsset, type UnityAssetKind } from '../unity-state'

const RETRIES = 3
/** In ms. How long to wait before a retry. */
const PAUSE = 200

interface Loading<Payload> {
  kind: UnityAssetKind
  /** Returns the names of the asset and its totem in the 3D engine. If the asset has no name, nothing is loaded. */
  find: (payload: Payload, deps: UnityDeps) => { name: string | undefined; totem?: string | undefined }
  ask: (totem: string, name: string, payload: Payload) => Promise<UnityResponse>
  /** Whether to call the engine even if the asset is already loaded. */
  isRepeated?: boolean
  messages: { loaded: UnityMessages; failed: UnityMessages }
  describe: (payload: Payload, name: string) => object
}

const isGranted = (reply: UnityResponse) => reply.Header === Header.Fulfilled

/** Creates a use case that loads an asset in the 3D engine, with retries. Stores whether the asset is loaded. */
export const createAssetLoader = <Payload extends ActionOptions>({
  kind,
  find,
  ask,
  isRepeated,
  messages,
  describe,
}: Loading<Payload>) =>
  sideBySide(async (payload: Payload, { deps, label, request, hasFailed }: Work<UnityDeps>) => {
    if (!has3dView()) return
    const { name, totem = '' } = find(payload, deps)
    if (!name || !getLoadStates(deps.getState(), { kind, totem })) return
    const asset: UnityAsset = { kind, totem, name }
    if (isAssetLoaded(deps.getState(), asset) && !isRepeated) return

    const setLoadState = (loadState: LoadState) => deps.setLoadState[kind](label, { ...asset, loadState })
    const end = (loadState: LoadState) => {
      setLoadState(loadState)
      storeToPersistence(deps.getState())
    }
    let begun = Date.now()
    const log = (message: UnityMessages, failure = {}) => {
      const delay = Date.now() - begun
      begun += delay
      const subject = { ...(totem && { totem }), ...describe(payload, name) }
      Logger.log({ service: LoggerServices.Unity, message, payload: { ...failure, delay, ...subject } })
    }

    setLoadState(LoadState.Pending)
    for (let retries = RETRIES; ; retries -= 1) {
      const reply = await request(() => ask(totem, name, payload))
      if (isGranted(reply)) {
        log(messages.loaded)
        return end(LoadState.Fulfilled)
      }
      const [error, stack] = reply.CallbackDataArray
      if (retries > 0) log(messages.failed, { error, stack })
      if (retries === 0 || reply.late) {
        // If the response is late, the engine may still be loading the asset. So there is no retry.
        reply.late?.then((late) => isGranted(late) && end(LoadState.Fulfilled))
        hasFailed()
        return end(LoadState.Rejected)
      }
      await request(() => timer(PAUSE))
    }
  })
