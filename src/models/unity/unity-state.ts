import { deepMerge } from '@/core/configuration/deep-merge'
import { PreloadAnimations } from '@/core/enums'
import { LoadState } from '@/core/framework'
import { initialLocalStorage, StorageKeys, store } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { Rooms, UnityEyes, UnityLeather, UnitySkins, UnitySuit, UnityTotems } from '@/engine/looks'
import { RoomItemEffect, RoomItems } from '@/engine/room-items'

/** The load state of each asset. The keys are the assets' names in the 3D engine. */
type LoadStates = Partial<Record<string, { loadState: LoadState }>>

/** The kinds of assets that belong to a totem, and not to the room. */
type TotemPart = 'animations' | 'skinsData' | 'accessories' | 'leathers' | 'eyes'
export type UnityAssetKind = TotemPart | 'items'

/** Which assets the 3D engine has loaded. The engine keeps them after a restart. */
export interface UnityState {
  preloadData: {
    totemData: Partial<Record<string, Record<TotemPart, LoadStates>>>
    items: LoadStates
    /**
     * The version of the application that has loaded the assets. A new version resets the state, because it may have
     * other assets.
     */
    appVersion: string
  }
}

export interface UnityAsset {
  kind: UnityAssetKind
  name: string
  /** The totem's name in the 3D engine. Undefined for items of the room, which belong to no totem. */
  totem?: string | undefined
}

const { Initial, Pending, Fulfilled } = LoadState

/** The initial load states of the assets in `names`. The assets in `loaded` are built into the application. */
const loadStates = (names: object, ...loaded: string[]): LoadStates =>
  Object.fromEntries(
    Object.values<string>({ ...names }).map((name) => [
      name,
      { loadState: loaded.includes(name) ? Fulfilled : Initial },
    ]),
  )

const { Default, Neon, Gay, Chrome } = UnitySkins

const builtInParts = (ownSkin: string) => ({
  animations: loadStates(PreloadAnimations, PreloadAnimations.Trimmed),
  skinsData: loadStates(UnitySkins, Default, Gay, ownSkin),
  accessories: loadStates(UnitySuit, UnitySuit.Default, UnitySuit.Gay),
  leathers: loadStates(UnityLeather, UnityLeather.Default),
  eyes: loadStates(UnityEyes, UnityEyes.Default),
})

export const defaultState = (appVersion = ''): UnityState => {
  const parts = builtInParts(Neon) // all totems except Ping share this object, to save time at launch
  const totemData = Object.fromEntries(Object.values(UnityTotems).map((totem) => [totem, parts]))
  const items = loadStates(
    { ...RoomItems, ...RoomItemEffect, ...Rooms },
    RoomItems.Pancake,
    RoomItems.Joystick,
    RoomItems.PhoneFrame,
    Rooms.DefaultRoom,
  )
  return { preloadData: { totemData: { ...totemData, [UnityTotems.Ping]: builtInParts(Chrome) }, items, appVersion } }
}

export const restoreUnity = () => {
  const stored = initialLocalStorage[StorageKeys.Unity]
  return isRecord(stored) && isRecord(stored.preloadData)
    ? (deepMerge({ ...defaultState() }, stored) as unknown as UnityState)
    : defaultState()
}

/** For `JSON.stringify`. If an asset is being loaded, stores the asset as not loaded. */
const settled = (_key: string, value: unknown) => (value === Pending ? Initial : value)

export const storeToPersistence = (state: UnityState) =>
  store(StorageKeys.Unity, { toJSON: () => JSON.parse(JSON.stringify(state, settled)) })

/** The load states of all assets of a kind. Undefined for a totem that the engine doesn't know. */
export const getLoadStates = ({ preloadData }: UnityState, { kind, totem = '' }: Omit<UnityAsset, 'name'>) =>
  kind === 'items' ? preloadData.items : preloadData.totemData[totem]?.[kind]

export const isAssetLoaded = (state: UnityState, asset: UnityAsset) =>
  getLoadStates(state, asset)?.[asset.name]?.loadState === Fulfilled

/** Whether an asset is being loaded. Checks only the assets in `names`, or all if `names` is missing. */
export const isAnyAssetLoading = (states: LoadStates = {}, names = Object.keys(states)) =>
  names.some((name) => states[name]?.loadState === Pending)

export const setLoadState = (
  state: UnityState,
  { kind, totem = '', name, loadState }: UnityAsset & { loadState: LoadState },
): UnityState => {
  const { preloadData } = state
  const { totemData, items } = preloadData
  if (kind === 'items') return { preloadData: { ...preloadData, items: { ...items, [name]: { loadState } } } }
  const held = totemData[totem]
  if (!held) return state
  const parts = { ...held, [kind]: { ...held[kind], [name]: { loadState } } }
  return { preloadData: { ...preloadData, totemData: { ...totemData, [totem]: parts } } }
}
