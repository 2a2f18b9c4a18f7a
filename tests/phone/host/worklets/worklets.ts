import type { Props } from '../drawing/family'
import { app, ui } from '../realm'
import { phoneFaults } from '../strict'
import { installAnimations } from './animations'
import {
  arrayHandle,
  functionHandle,
  handle,
  lasting,
  made,
  objectHandle,
  plain,
  readCell,
  sourceOf,
  synchronizable,
  type World,
  workletHandle,
  writeCell,
} from './worlds'

const UI = 2

/** The world of worklets has nothing of the application's: what they use has to be sent there. */
export const installWorklets = () => {
  const report = ({ message, stack }: Pick<Error, 'message' | 'stack'>) => {
    phoneFaults.push(`A worklet failed: ${message}`)
    console.error('Worklet:', stack)
  }
  const guarded = (work: () => unknown) => {
    try {
      return work()
    } catch (error) {
      report(error as Error)
    }
  }
  const onUi = (work: () => void) => queueMicrotask(() => guarded(work))

  const proxyOf = (own: World) => ({
    loadUnpackersWithCode: (...parts: string[]) => {
      for (let index = 0; index < parts.length; index += 3) ui.eval(parts[index])()
    },
    createSerializableString: plain,
    createSerializableNumber: plain,
    createSerializableBoolean: plain,
    createSerializableBigInt: plain,
    createSerializableNull: () => plain(null),
    createSerializableUndefined: () => plain(undefined),
    createSerializableHostObject: plain,
    createSerializableTurboModuleLike: (_props: Props, proto: object) => plain(proto),
    createSerializableObject: objectHandle,
    createSerializableLEGACY: (props: Props) =>
      props && '__workletHash' in props ? workletHandle(props) : objectHandle(props ?? {}),
    createSerializableArray: arrayHandle,
    createSerializableWorklet: workletHandle,
    createSerializableNonWorkletFunction: (value: () => unknown, name?: string) => functionHandle(own, value, name),
    createSerializableMap: (keys: unknown[], values: unknown[]) =>
      handle({
        make: (world) => new world.Map(keys.map((key, index) => [made(key, world), made(values[index], world)])),
      }),
    createSerializableSet: (items: unknown[]) =>
      handle({ make: (world) => new world.Set(items.map((item) => made(item, world))) }),
    createSerializableError: (name: string, message: string, stack?: string) =>
      handle({ make: (world) => Object.assign(new world.Error(message), { name, stack }) }),
    createSerializableRegExp: (pattern: string, flags: string) =>
      handle({ make: (world) => new world.RegExp(pattern, flags) }),
    createSynchronizable: synchronizable,
    synchronizableGetDirty: (held: object) => readCell(held, own),
    synchronizableGetBlocking: (held: object) => readCell(held, own),
    synchronizableSetDirty: writeCell,
    synchronizableSetBlocking: writeCell,
    synchronizableLock: () => {},
    synchronizableUnlock: () => {},
    createShareable: (host: number, first: object, _isSync: boolean, decorateHost: object, decorateGuest: object) => {
      const source = lasting((world) =>
        world === ui
          ? ui.__shareableHostUnpacker(made(first, ui), made(decorateHost, ui))
          : world.__shareableGuestUnpacker(host, handle(source), made(decorateGuest, world)),
      )
      return handle(source)
    },
    scheduleOnUI: (worklets: object, values: object) =>
      onUi(() => {
        const args = made(values, ui) as unknown[][]
        const all = made(worklets, ui) as ((...args: unknown[]) => void)[]
        for (const [index, worklet] of all.entries()) guarded(() => worklet(...(args[index] ?? [])))
      }),
    runOnUISync: (worklet: object) => made((made(worklet, ui) as () => unknown)(), own),
    runOnRuntimeSyncWithId: (_id: number, worklet: object) => made((made(worklet, ui) as () => unknown)(), own),
    scheduleOnRuntimeWithId: (_id: number, worklet: object) => onUi(made(worklet, ui) as () => void),
    scheduleOnRN: (target: object, values?: object) => {
      const work = made(target, app) as (...args: unknown[]) => void
      const args = values ? (made(values, app) as unknown[]) : []
      setTimeout(() => work(...args))
    },
    handlePromise: (settle: object, value: object) =>
      setTimeout(() => (made(settle, app) as (value: unknown) => void)(made(value, app))),
    reportFatalErrorOnJS: (message: string, stack: string) => report({ message, stack }),
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag: () => {},
    registerCustomSerializable: (determine: object, pack: object, unpack: object, id: number) => {
      ui.__customSerializationRegistry[id] = {
        determine: made(determine, ui),
        pack: made(pack, ui),
        unpack: made(unpack, ui),
      }
    },
    createCustomSerializable: (packed: object, id: number) =>
      handle({ make: (world) => world.__customSerializableUnpacker(made(packed, world), id) }),
    isRuntimeAlive: () => true,
    getCurrentThreadId: () => (own === ui ? 'ui' : 'app'),
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
    createWorkletRuntime: () => ({}),
  })

  Object.assign(ui, {
    global: ui,
    _WORKLET: true,
    __RUNTIME_KIND: UI,
    __RUNTIME_NAME: 'UI',
    __DEV__: false,
    __workletsModuleProxy: proxyOf(ui),
    __nativeRequestAnimationFrame: (work: FrameRequestCallback) =>
      requestAnimationFrame((time) => guarded(() => work(time))),
    __drainMicrotasks: () => {},
    HermesInternal: { enqueueJob: (work: () => void) => queueMicrotask(() => guarded(work)) },
    evalWithSourceUrl: (code: string, name: string) => ui.eval(`${code}\n//# sourceURL=${name}`),
    _log: console.log,
    _toString: String,
    _createSerializableHostObject: plain,
    _createSerializableString: plain,
    _createSerializableNumber: plain,
    _createSerializableBoolean: plain,
    _createSerializableBigInt: plain,
    _createSerializableNull: () => plain(null),
    _createSerializableUndefined: () => plain(undefined),
    _createSerializableArray: arrayHandle,
    _createSerializableObject: objectHandle,
    _createSerializableWorklet: workletHandle,
    _createSerializableSynchronizable: (held: object) => handle(sourceOf(held)),
  })
  installAnimations(guarded)

  return {
    WorkletsModule: {
      installTurboModule: () => {
        app.__workletsModuleProxy = proxyOf(app)
        return true
      },
      start: () => true,
    },
    ReanimatedModule: { installTurboModule: () => true },
  }
}
