import { PreloadAnimations } from '@/core/enums'
import { type ActionOptions, createUseCase, promisifyAction } from '@/core/framework'
import { UnityMessages } from '@/core/logger'
import { inOrder, latest, type Work } from '@/core/work'
import { MobileToUnityTotems, UnityTotems } from '@/engine/looks'
import { UnityManager } from '@/engine/unity-manager'
import type { UnityDeps } from '../unity-reducers'
import { isAssetLoaded } from '../unity-state'
import { createAssetLoader } from './create-asset-loader'

const { FirstLevelAnimations, HappyAnimations, BaseAnimations } = PreloadAnimations

/**
 * The packs of animations, in the order in which a totem needs them. The "Trimmed" pack is built into the application.
 */
const packs = [FirstLevelAnimations, HappyAnimations, BaseAnimations] as const
type Pack = (typeof packs)[number]

/** All totems, in the order in which their animations are loaded. */
const totems = [
  UnityTotems.Ping,
  UnityTotems.Kiti,
  UnityTotems.Icy,
  UnityTotems.Oct,
  UnityTotems.Slon,
  UnityTotems.Lotty,
  UnityTotems.Dizi,
  UnityTotems.Enot,
  UnityTotems.Trex,
  UnityTotems.Zoul,
  UnityTotems.Wolf,
  UnityTotems.Monstera,
]

const preloads = {
  [FirstLevelAnimations]: UnityManager.preloadFirstLevelAnimations,
  [HappyAnimations]: UnityManager.preloadHappyAnimations,
  [BaseAnimations]: UnityManager.preloadBaseAnimations,
}
const applications = {
  [FirstLevelAnimations]: UnityManager.applyFirstLevelAnimations,
  [HappyAnimations]: UnityManager.applyHappyAnimations,
  [BaseAnimations]: UnityManager.applyAllAnimations,
}

interface PackToLoad extends ActionOptions {
  animation: Pack
  totem: string
}

const pack = {
  kind: 'animations' as const,
  find: ({ animation, totem }: PackToLoad) => ({ totem, name: animation }),
  describe: ({ animation }: PackToLoad) => ({ animation }),
}

export const { action: preloadAnimationAction } = createUseCase(
  'unity.preload-animation',
  createAssetLoader({
    ...pack,
    ask: (totem, _name, { animation }) => preloads[animation](totem),
    messages: { loaded: UnityMessages.LoadUnityAnimationDelay, failed: UnityMessages.LoadUnityAnimationError },
  }),
)

/** Applies a pack of animations to the totem in the 3D view. */
export const { action: applyAnimationAction } = createUseCase(
  'unity.apply-animation',
  createAssetLoader({
    ...pack,
    isRepeated: true,
    ask: (_totem, _name, { animation }) => applications[animation](),
    messages: { loaded: UnityMessages.ApplyUnityAnimationDelay, failed: UnityMessages.ApplyUnityAnimationError },
  }),
)

const missingPacks = ({ getState }: UnityDeps, totem: string) =>
  packs.filter((name) => !isAssetLoaded(getState(), { kind: 'animations', totem, name }))

const AT_ONCE = 3

/**
 * Call this if no user is signed in. Loads the animations of the totem in the quiz result, or of all totems if there is
 * no result.
 */
export const { action: preloadAnimationsAction } = createUseCase(
  'unity.preload-animations',
  latest(async (payload: { totemId?: string | undefined } | void, { deps, request }: Work<UnityDeps>) => {
    const names: Partial<Record<string, string>> = MobileToUnityTotems
    const wanted = names[payload?.totemId ?? '']
    const missing = packs.flatMap((animation) =>
      totems
        .filter((totem) => (!wanted || totem === wanted) && missingPacks(deps, totem).includes(animation))
        .map((totem) => ({ animation, totem })),
    )
    for (let start = 0; start < missing.length; start += AT_ONCE) {
      const next = missing.slice(start, start + AT_ONCE)
      await request(() => Promise.all(next.map((one) => promisifyAction(preloadAnimationAction, one))))
    }
  }),
)

/**
 * Applies the missing packs of animations to the user's totem. If none is missing, applies the last pack, which
 * activates all packs.
 */
export const { action: applyAnimationsAction } = createUseCase(
  'unity.apply-animations',
  inOrder(async ({ totem }: { totem: string }, { deps, request }: Work<UnityDeps>) => {
    const missing = missingPacks(deps, totem)
    for (const animation of missing.length > 0 ? missing : packs.slice(-1))
      await request(() => promisifyAction(applyAnimationAction, { animation, totem }))
  }),
)
