import { BehaviorSubject } from 'rxjs'
import type { Rooms, UnityEyes, UnityLeather, UnitySkins, UnitySuit, UnityTotems } from '@/engine/looks'
import type { CharacterMood } from '@/engine/messages'
import type { RoomItem, RoomItemEffect } from '@/engine/room-items'

export interface TotemAppearance {
  totem: keyof typeof UnityTotems
  /** A ready-made look covers what is worn. */
  skin: keyof typeof UnitySkins
  suit: keyof typeof UnitySuit
  leather: keyof typeof UnityLeather
  eyes: keyof typeof UnityEyes
}

export type SceneItem = RoomItem | keyof typeof RoomItemEffect | keyof typeof Rooms

export interface Scene {
  character?: TotemAppearance
  mood: keyof typeof CharacterMood
  /** What it does now; nothing while it only stands there. A gesture lasts until it is stopped. */
  reaction?: string
  gesture?: string
  /** By their position. */
  things: ReadonlyMap<string, { thing: SceneItem; seat: number }>
  cameraDistance: number
}

export const DEFAULT_CAMERA_DISTANCE = 2.55

export const scene$ = new BehaviorSubject<Scene>({
  mood: 'Normal',
  things: new Map(),
  cameraDistance: DEFAULT_CAMERA_DISTANCE,
})

export const updateScene = (part: Partial<Scene>) => scene$.next({ ...scene$.value, ...part })
