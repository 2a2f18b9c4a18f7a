import type { Props } from '../drawing/native-view'
import { animationRealm, appRealm } from '../realm'
import { phoneFaults } from '../strict'
import { installAnimations } from './animations'
import {
  createSourcePerRealm,
  createTransferable,
  createTransferableArray,
  createTransferableFunction,
  createTransferableObject,
  createTransferableState,
  createTransferableValue,
  createTransferableWorklet,
  createValueInRealm,
  findTransferableSource,
  type JavaScriptRealm,
  readTransferableState,
  writeTransferableState,
} from './transferables'

const UI = 2

/** Installs the native part of the worklets library. Worklets are functions that run in the realm of the animations. */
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

  const proxyOf = (own: JavaScriptRealm) => ({
    loadUnpackersWithCode: (...parts: string[]) => {
      for (let index = 0; index < parts.length; index += 3) animationRealm.eval(parts[index])()
    },
    createSerializableString: createTransferableValue,
    createSerializableNumber: createTransferableValue,
    createSerializableBoolean: createTransferableValue,
    createSerializableBigInt: createTransferableValue,
    createSerializableNull: () => createTransferableValue(null),
    createSerializableUndefined: () => createTransferableValue(undefined),
    createSerializableHostObject: createTransferableValue,
    createSerializableTurboModuleLike: (_props: Props, proto: object) => createTransferableValue(proto),
    createSerializableObject: createTransferableObject,
    createSerializableLEGACY: (props: Props) =>
      props && '__workletHash' in props ? createTransferableWorklet(props) : createTransferableObject(props ?? {}),
    createSerializableArray: createTransferableArray,
    createSerializableWorklet: createTransferableWorklet,
    createSerializableNonWorkletFunction: (value: () => unknown, name?: string) =>
      createTransferableFunction(own, value, name),
    createSerializableMap: (keys: unknown[], values: unknown[]) =>
      createTransferable({
        make: (world) =>
          new world.Map(
            keys.map((key, index) => [createValueInRealm(key, world), createValueInRealm(values[index], world)]),
          ),
      }),
    createSerializableSet: (items: unknown[]) =>
      createTransferable({ make: (world) => new world.Set(items.map((item) => createValueInRealm(item, world))) }),
    createSerializableError: (name: string, message: string, stack?: string) =>
      createTransferable({ make: (world) => Object.assign(new world.Error(message), { name, stack }) }),
    createSerializableRegExp: (pattern: string, flags: string) =>
      createTransferable({ make: (world) => new world.RegExp(pattern, flags) }),
    createSynchronizable: createTransferableState,
    synchronizableGetDirty: (held: object) => readTransferableState(held, own),
    synchronizableGetBlocking: (held: object) => readTransferableState(held, own),
    synchronizableSetDirty: writeTransferableState,
    synchronizableSetBlocking: writeTransferableState,
    synchronizableLock: () => {},
    synchronizableUnlock: () => {},
    createShareable: (host: number, first: object, _isSync: boolean, decorateHost: object, decorateGuest: object) => {
      const source = createSourcePerRealm((world) =>
        world === animationRealm
          ? animationRealm.__shareableHostUnpacker(
              createValueInRealm(first, animationRealm),
              createValueInRealm(decorateHost, animationRealm),
            )
          : world.__shareableGuestUnpacker(host, createTransferable(source), createValueInRealm(decorateGuest, world)),
      )
      return createTransferable(source)
    },
    scheduleOnUI: (worklets: object, values: object) =>
      onUi(() => {
        const args = createValueInRealm(values, animationRealm) as unknown[][]
        const all = createValueInRealm(worklets, animationRealm) as ((...args: unknown[]) => void)[]
        for (const [index, worklet] of all.entries()) guarded(() => worklet(...(args[index] ?? [])))
      }),
    runOnUISync: (worklet: object) =>
      createValueInRealm((createValueInRealm(worklet, animationRealm) as () => unknown)(), own),
    runOnRuntimeSyncWithId: (_id: number, worklet: object) =>
      createValueInRealm((createValueInRealm(worklet, animationRealm) as () => unknown)(), own),
    scheduleOnRuntimeWithId: (_id: number, worklet: object) =>
      onUi(createValueInRealm(worklet, animationRealm) as () => void),
    scheduleOnRN: (target: object, values?: object) => {
      const work = createValueInRealm(target, appRealm) as (...args: unknown[]) => void
      const args = values ? (createValueInRealm(values, appRealm) as unknown[]) : []
      setTimeout(() => work(...args))
    },
    handlePromise: (settle: object, value: object) =>
      setTimeout(() =>
        (createValueInRealm(settle, appRealm) as (value: unknown) => void)(createValueInRealm(value, appRealm)),
      ),
    reportFatalErrorOnJS: (message: string, stack: string) => report({ message, stack }),
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag: () => {},
    registerCustomSerializable: (determine: object, pack: object, unpack: object, id: number) => {
      animationRealm.__customSerializationRegistry[id] = {
        determine: createValueInRealm(determine, animationRealm),
        pack: createValueInRealm(pack, animationRealm),
        unpack: createValueInRealm(unpack, animationRealm),
      }
    },
    createCustomSerializable: (packed: object, id: number) =>
      createTransferable({
        make: (world) => world.__customSerializableUnpacker(createValueInRealm(packed, world), id),
      }),
    isRuntimeAlive: () => true,
    getCurrentThreadId: () => (own === animationRealm ? 'ui' : 'app'),
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
    createWorkletRuntime: () => ({}),
  })

  Object.assign(animationRealm, {
    global: animationRealm,
    _WORKLET: true,
    __RUNTIME_KIND: UI,
    __RUNTIME_NAME: 'UI',
    __DEV__: false,
    __workletsModuleProxy: proxyOf(animationRealm),
    __nativeRequestAnimationFrame: (work: FrameRequestCallback) =>
      requestAnimationFrame((time) => guarded(() => work(time))),
    __drainMicrotasks: () => {},
    HermesInternal: { enqueueJob: (work: () => void) => queueMicrotask(() => guarded(work)) },
    evalWithSourceUrl: (code: string, name: string) => animationRealm.eval(`${code}\n//# sourceURL=${name}`),
    _log: console.log,
    _toString: String,
    _createSerializableHostObject: createTransferableValue,
    _createSerializableString: createTransferableValue,
    _createSerializableNumber: createTransferableValue,
    _createSerializableBoolean: createTransferableValue,
    _createSerializableBigInt: createTransferableValue,
    _createSerializableNull: () => createTransferableValue(null),
    _createSerializableUndefined: () => createTransferableValue(undefined),
    _createSerializableArray: createTransferableArray,
    _createSerializableObject: createTransferableObject,
    _createSerializableWorklet: createTransferableWorklet,
    _createSerializableSynchronizable: (held: object) => createTransferable(findTransferableSource(held)),
  })
  installAnimations(guarded)

  return {
    WorkletsModule: {
      installTurboModule: () => {
        appRealm.__workletsModuleProxy = proxyOf(appRealm)
        return true
      },
      start: () => true,
    },
    ReanimatedModule: { installTurboModule: () => true },
  }
}
