import { BehaviorSubject, filter, map, take } from 'rxjs'
import { LoadState } from '@/core/framework/load-state'
import { unityModule } from '@/platform/three-d-view/three-d-view'
import { characterLoaded$, listenToEngine, makeRequest, removeMessageListener, type UnityRequest } from './bridge'
import { AnimationStates, UnityCommands as Commands } from './messages'

const characterLoadState$ = new BehaviorSubject(LoadState.Initial)
const canShowSubject = new BehaviorSubject(false)
const isInitializedSubject = new BehaviorSubject(false)
let isAuthorized = false
/** Increases when a character is no longer needed. The creation of this character can then stop. */
let creation = 0
/**
 * The removal of the previous character, while it is running. The next character waits for this removal, because
 * messages about the previous character may still arrive.
 */
let removal: Promise<unknown> | undefined

/** The name of the character, for commands. The 3D view has only one character. */
const toCharacter = { CharacterName: 'totem1' }

const defaultCameraDistance = '2.55'
const defaultCameraAngles = ['180', '10']

const ask = (type: Commands, subject: Omit<UnityRequest, 'type'> = {}) => makeRequest({ type, ...subject })
const askForData = async (...request: Parameters<typeof ask>) => (await ask(...request)).CallbackDataArray

const setState = (kind: keyof typeof AnimationStates, value: string) =>
  ask(Commands.CharacterState, { Header: kind, Values: [value], ...toCharacter })

/** Sends all commands to the 3D engine. The promises resolve when the engine has responded, or after a time limit. */
export const UnityManager = {
  isInitialized$: isInitializedSubject.asObservable(),
  characterLoadState$: characterLoadState$.asObservable(),

  start() {
    if (isInitializedSubject.value || !unityModule) return
    listenToEngine()
    characterLoaded$.subscribe(() => {
      if (characterLoadState$.value === LoadState.Pending) characterLoadState$.next(LoadState.Fulfilled)
    })
    isInitializedSubject.next(true)
  },
  /** Resets the state when the user signs out. The 3D engine keeps running. */
  stop() {
    creation += 1
    characterLoadState$.next(LoadState.Initial)
    isAuthorized = false
  },
  removeMessageListener,
  pauseUnity: () => unityModule?.pause(),
  resumeUnity: () => unityModule?.resume(),
  /** Call this after the sign-in. Items are only created in the room while a user is signed in. */
  setIsAuthorized() {
    isAuthorized = true
  },

  canShowUnityScene$: canShowSubject.asObservable(),
  get canShowUnityScene() {
    return canShowSubject.value
  },
  /** Call this with true when the loading screen begins to close. The 3D view is hidden before that. */
  setCanShowUnityScene: (canShow: boolean) => canShowSubject.next(canShow),

  /** Emits once, as soon as the character is loaded. */
  observeCharacterLoadStateFulfilled: () =>
    characterLoadState$.pipe(
      filter((state) => state === LoadState.Fulfilled),
      take(1),
      map(() => undefined),
    ),

  setActiveCharacter(name: string) {
    toCharacter.CharacterName = name
  },
  async createCharacter(totem: string, skin = 'Default') {
    creation += 1
    const own = creation
    const isWanted = () => own === creation
    if (removal) await removal
    if (!isWanted()) return
    characterLoadState$.next(LoadState.Pending)
    await ask(Commands.CreateCharacter, toCharacter)
    if (isWanted()) await ask(Commands.CharacterSkeleton, { Header: totem, Values: [skin], ...toCharacter })
    if (isWanted()) await ask(Commands.SetInputCharacterName, toCharacter)
  },
  async removeCharacter() {
    const reply = ask(Commands.DeleteCharacter, toCharacter)
    removal = reply
    const { Header } = await reply
    if (removal === reply) removal = undefined
    return Header
  },
  getAvailableCharacters: () => askForData(Commands.CharacterSkeletonsList),
  getAvailableSkins: (name: string) => askForData(Commands.CharacterSkinsList, { Header: name }),

  setSkin: (skin: string) => askForData(Commands.CharacterSkin, { Header: skin, ...toCharacter }),
  setSuit: (suit: string) => ask(Commands.SetSuit, { Header: suit, ...toCharacter }),
  setLeather: (leather: string) => ask(Commands.SetLeather, { Header: leather, ...toCharacter }),
  setEyes: (eyes: string) => ask(Commands.SetEyes, { Header: eyes, ...toCharacter }),

  startReaction: (reaction: string) => setState(AnimationStates.Reaction, reaction),
  reactionOverride: (reaction: string) => setState(AnimationStates.OverrideReaction, reaction),
  startGesture: (gesture: string) => setState(AnimationStates.Gesture, gesture),
  stopGesture: () => setState(AnimationStates.StopGesture, 'Stop'),
  setMood: (mood: string) => setState(AnimationStates.Mood, mood),
  getAvailableAnimationStates: () => askForData(Commands.CharacterStatesList, { Header: toCharacter.CharacterName }),
  getAvailableAnimationForState: () => askForData(Commands.CharacterStateValuesList, toCharacter),

  getAvailableItems: () => askForData(Commands.RoomItemsList),
  getAvailablePositionsInRoom: () => askForData(Commands.RoomItemsPositionsList),
  getRoomItemPositionInfoByPositionName: (position: string) =>
    askForData(Commands.RoomItemPositionInfoByName, { Header: position }),
  getRoomItemPositionInfoByIndex: (index: string) =>
    askForData(Commands.RoomItemPositionInfoByIndex, { Header: index }),
  getActiveRoomItems: () => ask(Commands.ActiveRoomItems),
  /** Creates an item in the totem's room, or the room itself. For a room, `isSmall` and `isThing` are false. */
  createRoomItem: async (item: string, position: string, isSmall: boolean, isThing = true) =>
    isAuthorized
      ? ask(Commands.CreateRoomItem, { Header: position, Values: [`${isSmall}`, `${isThing}`], CharacterName: item })
      : undefined,
  removeRoomItem(position: string) {
    if (isAuthorized) ask(Commands.DeleteRoomItem, { Header: position })
  },
  deleteItem: (position: string) => ask(Commands.DeleteRoomItem, { Header: position }),
  removeAllRoomItems: () => askForData(Commands.DeleteAllRoomItems),

  setCameraForSmallCharacters: () => ask(Commands.CameraSetForSmallCharacters),
  setCameraForBigCharacters: () => ask(Commands.CameraSetForBigCharacters),
  setCameraDistance: (distance: number) => ask(Commands.CameraSetDistance, { Values: [`${distance}`] }),
  setDefaultCameraDistance: () => ask(Commands.CameraSetDistance, { Values: [defaultCameraDistance] }),
  getCameraDistance: () => ask(Commands.CameraGetDistance),
  setDefaultCameraAngles: () => ask(Commands.CameraSetAngles, { Values: defaultCameraAngles }),
  getCameraAngles: () => ask(Commands.CameraGetAngles),
  setCameraLookAt: (...place: [x: number, y: number, z: number]) =>
    ask(Commands.CameraSetLookAt, { Values: place.map(String) }),

  preloadFirstLevelAnimations: (totem: string) => ask(Commands.PreloadFirstLevelAnimations, { Header: totem }),
  preloadHappyAnimations: (totem: string) => ask(Commands.PreloadHappylAnimations, { Header: totem }),
  preloadBaseAnimations: (totem: string) => ask(Commands.PreloadAllAnimations, { Header: totem }),
  applyFirstLevelAnimations: () => ask(Commands.ApplyFirstLevelAnimations),
  applyHappyAnimations: () => ask(Commands.ApplyHappyAnimations),
  applyAllAnimations: () => ask(Commands.ApplyAllAnimations),
  preloadSkin: (totem: string, skin: string) => ask(Commands.PreloadSkin, { Header: skin, CharacterName: totem }),
  preloadAccessory: (totem: string, suit: string) => ask(Commands.PreloadSuit, { Header: suit, CharacterName: totem }),
  preloadLeather: (totem: string, leather: string) =>
    ask(Commands.PreloadLeather, { Header: leather, CharacterName: totem }),
  preloadEyes: (totem: string, eyes: string) => ask(Commands.PreloadEyes, { Header: eyes, CharacterName: totem }),
  preloadRoomItem: (item: string) => ask(Commands.PreloadRoomItem, { Header: item }),
  releaseAccessories: () => ask(Commands.ReleaseAccessories, toCharacter),
  releaseLeathers: () => ask(Commands.ReleaseLeathers, toCharacter),
  releaseEyes: () => ask(Commands.ReleaseEyes, toCharacter),
  releaseItem: (item: string) => ask(Commands.ReleaseRoomItem, { Header: item }),

  testUnityError: () => ask(Commands.TestError),
}
