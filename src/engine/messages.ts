import { createNameEnum } from './create-name-enum'

// The messages between the application and the 3D engine. The engine defines all strings and numbers, so don't change
// them.

/** The commands to the 3D engine. Don't change their order, because the engine knows each command by its number. */
export enum UnityCommands {
  CreateCharacter,
  DeleteCharacter,
  IsCharacter,
  SetCharacterPosition,
  SetCharacterRotation,
  GetCharacterPosition,
  GetCharacterRotation,
  CharacterSkeleton,
  CharacterSkin,
  CharacterSkeletonsList,
  CharacterSkinsList,
  CameraBackgroundColor,
  CameraEnableDistance,
  CameraSetDistance,
  CameraGetDistance,
  CameraEnableRotation,
  CameraSetAngles,
  CameraGetAngles,
  CameraSetLookAt,
  CameraSetForSmallCharacters,
  CameraSetForBigCharacters,
  CharacterSkeletonAnimator,
  CameraSkeletonAnimatorList,
  CharacterStatesList,
  CharacterStateValuesList,
  CharacterState,
  RoomItemsList,
  RoomItemsPositionsList,
  RoomItemPositionInfoByName,
  RoomItemPositionInfoByIndex,
  RoomItemPositionEmptyByIndex,
  ActiveRoomItems,
  CreateRoomItem,
  DeleteRoomItem,
  DeleteAllRoomItems,
  SetInputCharacterName,
  PreloadFirstLevelAnimations,
  PreloadHappylAnimations,
  PreloadAllAnimations,
  PreloadSkin,
  PreloadRoomItem,
  ApplyFirstLevelAnimations,
  ApplyHappyAnimations,
  ApplyAllAnimations,
  SetSuit,
  SetLeather,
  SetEyes,
  PreloadSuit,
  PreloadLeather,
  PreloadEyes,
  /** A message from the 3D engine: an error has happened inside the engine. */
  InternalException,
  ReleaseAccessories,
  ReleaseLeathers,
  ReleaseRoomItem,
  ReleaseEyes,
  TestError,
  /** A message from the 3D engine: something has loaded, or the animation has changed. */
  LoadingFinished,
}

/** The header of the 3D engine's response to a command. It says whether the command succeeded. */
export enum Header {
  Fulfilled = 'success',
  Failure = 'error',
}

/** The header of a `LoadingFinished` message. It says what has loaded, or that the animation has changed. */
export enum LoadingFinished {
  Character = 'AsyncOperationCharacterFinished',
  Mesh = 'AsyncOperationMeshFinished',
  Material = 'AsyncOperationMaterialFinished',
  CharacterItem = 'AsyncOperationCharacterItemFinished',
  RoomItem = 'AsyncOperationRoomItemFinished',
  AnimationState = 'AnimationState',
}

export const AnimationStates = createNameEnum('Reaction', 'Gesture', 'StopGesture', 'Mood', 'OverrideReaction')

export const CharacterMood = createNameEnum('Sad', 'Normal', 'Happy')

export enum Reactions {
  MoodRaised = 'MoodRaised',
  DancingChicken = 'DancingChicken',
  DancingHiphop1 = 'DancingHiphop1',
  DancingHiphop2 = 'DancingHiphop2',
  DancingMaraschinoStep = 'DancingMaraschinoStep',
  DancingTwist = 'DancingTwist',
  DancingYmca = 'DancingYmca',
  Defeated = 'Defeated',
  Boredom = 'Bored',
  Sadness = 'Sad',
}

export const OverrideReactions = createNameEnum('ListenToMusic', 'Jumping', 'Kiss')

export const Gestures = createNameEnum('Waving', 'Stop')
