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

/** In the order in which a totem needs them. A first few movements come with the application. */
const packs = [FirstLevelAnimations, HappyAnimations, BaseAnimations] as const
type Pack = (typeof packs)[number]

/** Those that people get most often first. */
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

/** Gives a pack to the character in the view. */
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

/** For a visitor, who gets a totem only later: that of the quiz, or all while nobody knows. Ends with the sign-in. */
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

/** Gives the user's totem the packs that it lacks; when it lacks none, it is told to use them all. */
export const { action: applyAnimationsAction } = createUseCase(
  'unity.apply-animations',
  inOrder(async ({ totem }: { totem: string }, { deps, request }: Work<UnityDeps>) => {
    const missing = missingPacks(deps, totem)
    for (const animation of missing.length > 0 ? missing : packs.slice(-1))
      await request(() => promisifyAction(applyAnimationAction, { animation, totem }))
  }),
)
