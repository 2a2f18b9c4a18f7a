import { Rooms, UnityEyes, UnityLeather, UnitySkins, UnitySuit, UnityTotems } from '@/engine/looks'
import {
  AnimationStates,
  CharacterMood,
  UnityCommands as Commands,
  Gestures,
  LoadingFinished,
  OverrideReactions,
  Reactions,
} from '@/engine/messages'
import { RoomItemEffect, RoomItemPosition, RoomItems } from '@/engine/room-items'
import { loadImage } from '@/platform/pictures/load-image'
import { sendToApplication } from '@/platform/three-d-view/browser/simulated-3d-engine-module'
import { sendLoadingFinished, waitForRunningEngine } from './connection'
import { findFreeItemPlace } from './item-places'
import { getSceneItemPicture, getTotemPicture } from './pictures'
import { DEFAULT_CAMERA_DISTANCE, scene$, type TotemAppearance, updateScene } from './scene'
import { totemMotions } from './totem-motions'

export interface EngineRequest {
  Type: Commands
  Header?: string
  Values?: string[]
  CharacterName?: string
  Guid: number
}

/** Runs a command, and returns the data for the response. An exception makes the response an error. */
type Command = (request: EngineRequest) => string[] | void | Promise<string[] | void>

const ANIMATIONS_TIME = 300
const allThings = { ...RoomItems, ...RoomItemEffect, ...Rooms }

const known = <Name extends string>(names: Record<string, Name>, name = '') => {
  const found = Object.values(names).find((one) => one === name)
  if (!found) throw new Error(`The 3D engine knows no "${name}"`)
  return found
}

const load = async (picture?: string) => {
  if (picture) await loadImage(picture)
}

const plain = {
  skin: UnitySkins.Default,
  suit: UnitySuit.Default,
  leather: UnityLeather.Default,
  eyes: UnityEyes.Default,
}

const theCharacter = () => {
  const { character } = scene$.value
  if (!character) throw new Error('There is no character')
  return character
}
const show = (character: TotemAppearance) => {
  updateScene({ character })
  return load(getTotemPicture(character))
}
/** Puts an item or a skin on the totem. An item replaces the totem's skin, because the skin would hide the item. */
const wear = (item: Partial<TotemAppearance>) => show({ ...theCharacter(), skin: UnitySkins.Default, ...item })
const preload = (totem: string | undefined, item: Partial<TotemAppearance>) =>
  load(getTotemPicture({ ...plain, ...item, totem: known(UnityTotems, totem) }))

let performance = 0

/** Shows a reaction, and reports its start and its end. A newer reaction replaces it. */
const perform = async (reaction: string) => {
  performance += 1
  const own = performance
  updateScene({ reaction })
  sendLoadingFinished(LoadingFinished.AnimationState, 'totem1', AnimationStates.Reaction, reaction)
  await waitForRunningEngine(totemMotions[reaction]?.time ?? 0)
  if (own !== performance) return
  updateScene({ reaction: undefined })
  sendLoadingFinished(LoadingFinished.AnimationState, 'totem1', AnimationStates.Reaction, 'None')
}

const states: Record<keyof typeof AnimationStates, (value?: string) => void> = {
  Reaction: (value) => void perform(known(Reactions, value)),
  OverrideReaction: (value) => void perform(known(OverrideReactions, value)),
  Gesture: (value) => updateScene({ gesture: known(Gestures, value) }),
  StopGesture: () => updateScene({ gesture: undefined }),
  Mood: (value) => updateScene({ mood: known(CharacterMood, value) }),
}

const putUp = async ({ Header, CharacterName }: EngineRequest) => {
  const position = known(RoomItemPosition, Header)
  const thing = known(allThings, CharacterName)
  const things = new Map(scene$.value.things)
  things.delete(position)
  things.set(position, { thing, place: findFreeItemPlace([...things.values()]) })
  updateScene({ things })
  await load(getSceneItemPicture(thing))
  sendLoadingFinished(LoadingFinished.RoomItem, thing)
}
const takeDown = ({ Header }: EngineRequest) => {
  const left = new Map(scene$.value.things)
  left.delete(known(RoomItemPosition, Header))
  updateScene({ things: left })
}

const setDistance = (cameraDistance: number) => {
  if (!(cameraDistance > 0)) throw new Error('The camera needs a distance')
  updateScene({ cameraDistance })
}
const resetCamera = () => setDistance(DEFAULT_CAMERA_DISTANCE)

const preloadAnimations = async ({ Header }: EngineRequest) => {
  known(UnityTotems, Header)
  await waitForRunningEngine(ANIMATIONS_TIME)
}
const succeed = () => {}

export const engineCommands: Partial<Record<Commands, Command>> = {
  [Commands.CreateCharacter]: () => updateScene({ character: undefined, mood: 'Normal' }),
  [Commands.CharacterSkeleton]: ({ Header, Values: [skin] = [] }) =>
    show({ ...plain, totem: known(UnityTotems, Header), skin: known(UnitySkins, skin) }),
  [Commands.SetInputCharacterName]: async () => {
    await load(getTotemPicture(theCharacter()))
    sendLoadingFinished(LoadingFinished.Character)
  },
  [Commands.DeleteCharacter]: () => {
    performance += 1
    updateScene({ character: undefined, reaction: undefined, gesture: undefined })
  },

  [Commands.CharacterSkin]: ({ Header }) => wear({ skin: known(UnitySkins, Header) }),
  [Commands.SetSuit]: ({ Header }) => wear({ suit: known(UnitySuit, Header) }),
  [Commands.SetLeather]: ({ Header }) => wear({ leather: known(UnityLeather, Header) }),
  [Commands.SetEyes]: ({ Header }) => wear({ eyes: known(UnityEyes, Header) }),
  [Commands.CharacterState]: ({ Header, Values: [value] = [] }) => {
    theCharacter()
    states[known(AnimationStates, Header)](value)
  },

  [Commands.CreateRoomItem]: putUp,
  [Commands.DeleteRoomItem]: takeDown,
  [Commands.DeleteAllRoomItems]: () => updateScene({ things: new Map() }),
  [Commands.ActiveRoomItems]: () => [...scene$.value.things.values()].map(({ thing }) => thing),

  [Commands.CameraSetDistance]: ({ Values: [distance] = [] }) => setDistance(Number(distance)),
  [Commands.CameraGetDistance]: () => [`${scene$.value.cameraDistance}`],
  [Commands.CameraSetForSmallCharacters]: resetCamera,
  [Commands.CameraSetForBigCharacters]: resetCamera,
  [Commands.CameraSetAngles]: succeed, // does nothing, because a picture can't be seen from another side
  [Commands.CameraSetLookAt]: succeed,
  [Commands.CameraGetAngles]: () => ['180', '10'],

  [Commands.PreloadFirstLevelAnimations]: preloadAnimations,
  [Commands.PreloadHappylAnimations]: preloadAnimations,
  [Commands.PreloadAllAnimations]: preloadAnimations,
  [Commands.PreloadSkin]: ({ Header, CharacterName }) => preload(CharacterName, { skin: known(UnitySkins, Header) }),
  [Commands.PreloadSuit]: ({ Header, CharacterName }) => preload(CharacterName, { suit: known(UnitySuit, Header) }),
  [Commands.PreloadLeather]: ({ Header, CharacterName }) =>
    preload(CharacterName, { leather: known(UnityLeather, Header) }),
  [Commands.PreloadEyes]: ({ Header, CharacterName }) => preload(CharacterName, { eyes: known(UnityEyes, Header) }),
  [Commands.PreloadRoomItem]: ({ Header }) => load(getSceneItemPicture(known(allThings, Header))),
  [Commands.ApplyFirstLevelAnimations]: succeed,
  [Commands.ApplyHappyAnimations]: succeed,
  [Commands.ApplyAllAnimations]: succeed,
  [Commands.ReleaseAccessories]: succeed,
  [Commands.ReleaseLeathers]: succeed,
  [Commands.ReleaseEyes]: succeed,
  [Commands.ReleaseRoomItem]: ({ Header }) => void known(allThings, Header),

  [Commands.CharacterSkeletonsList]: () => Object.values(UnityTotems),
  [Commands.CharacterSkinsList]: () => Object.values(UnitySkins),
  [Commands.CharacterStatesList]: () => Object.values(AnimationStates),
  [Commands.CharacterStateValuesList]: () => Object.keys(totemMotions),
  [Commands.RoomItemsList]: () => Object.values(RoomItems),
  [Commands.RoomItemsPositionsList]: () => Object.values(RoomItemPosition),
  [Commands.RoomItemPositionInfoByName]: ({ Header }) => [known(RoomItemPosition, Header)],
  [Commands.RoomItemPositionInfoByIndex]: ({ Header }) =>
    Object.values(RoomItemPosition).slice(Number(Header)).slice(0, 1),

  [Commands.TestError]: () =>
    sendToApplication({ Type: Commands.InternalException, CallbackDataArray: ['A test', 'of errors'] }),
}
