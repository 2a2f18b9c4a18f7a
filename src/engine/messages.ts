import { createNameEnum } from './create-name-enum'

// What the 3D engine and the application write to each other. The engine spells some of it its own way.

/** Numbered by their place, from 0. */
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
  /** Comes unasked. */
  InternalException,
  ReleaseAccessories,
  ReleaseLeathers,
  ReleaseRoomItem,
  ReleaseEyes,
  TestError,
  /** Comes unasked. */
  LoadingFinished,
}

/** How a reply begins. */
export enum Header {
  Fulfilled = 'success',
  Failure = 'error',
}

/** What has finished loading. */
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
