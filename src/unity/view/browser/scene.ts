import { BehaviorSubject } from 'rxjs'
import type { Rooms, UnityEyes, UnityLeather, UnitySkins, UnitySuit, UnityTotems } from '@/engine/looks'
import type { CharacterMood } from '@/engine/messages'
import type { RoomItem, RoomItemEffect } from '@/engine/room-items'

export interface TotemAppearance {
  totem: keyof typeof UnityTotems
  /**
   * The totem's skin, a complete look. A skin hides the suit, the leather and the eyes. `leather` is the colour of the
   * totem.
   */
  skin: keyof typeof UnitySkins
  suit: keyof typeof UnitySuit
  leather: keyof typeof UnityLeather
  eyes: keyof typeof UnityEyes
}

export type SceneItem = RoomItem | keyof typeof RoomItemEffect | keyof typeof Rooms

export interface Scene {
  character?: TotemAppearance
  mood: keyof typeof CharacterMood
  /** The totem's current reaction. During a reaction, the `gesture` isn't visible. */
  reaction?: string
  gesture?: string
  /**
   * The items in the totem's room, by their position in the 3D engine. `place` is the index of the item's place in the
   * browser's picture.
   */
  things: ReadonlyMap<string, { thing: SceneItem; place: number }>
  cameraDistance: number
}

export const DEFAULT_CAMERA_DISTANCE = 2.55

export const scene$ = new BehaviorSubject<Scene>({
  mood: 'Normal',
  things: new Map(),
  cameraDistance: DEFAULT_CAMERA_DISTANCE,
})

export const updateScene = (part: Partial<Scene>) => scene$.next({ ...scene$.value, ...part })
