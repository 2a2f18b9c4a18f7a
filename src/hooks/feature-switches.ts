import { useEffect, useState } from 'react'
import { areOutfitsEnabled, FeatureResolver } from '@/core/configuration'
import { ExperimentTags } from '@/core/enums'
import { has3dView } from '@/platform/three-d-view/three-d-view'
import { useStream } from './use-stream'

interface Switch<Answer> {
  ask: () => Promise<Answer | null>
  /** Whether to check the feature again when another user signs in. By default, each screen checks it only once. */
  isAskedForEachUser?: boolean
  /** Whether a new screen starts with the latest value from other screens. */
  isShared?: boolean
}

/**
 * Creates a hook that returns whether a feature is enabled. The hook returns null until this is known, while no user is
 * signed in, and on phones that don't have the feature.
 */
const createSwitchHook = <Answer>({ ask, isAskedForEachUser = false, isShared = true }: Switch<Answer>) => {
  let lastAnswer: Answer | null = null
  FeatureResolver.isStarted$.subscribe((isSignedIn) => {
    if (!isSignedIn) lastAnswer = null // resets the value, because it may differ for the next user
  })

  return () => {
    const [answer, setAnswer] = useState(lastAnswer)

    useEffect(() => {
      let isShown = true
      const publish = (next: Answer | null) => {
        if (!isShown) return
        if (isShared) lastAnswer = next
        setAnswer(next)
      }
      const follow = (isSignedIn: boolean) => {
        if (!isSignedIn) publish(null)
        else if (isAskedForEachUser) ask().then(publish)
      }
      const following = FeatureResolver.isStarted$.subscribe(follow)
      if (!isAskedForEachUser) ask().then(publish)

      return () => {
        isShown = false
        following.unsubscribe()
      }
    }, [])

    return answer
  }
}

const resolve = (tag: ExperimentTags) => () => FeatureResolver.resolve(tag)

export const useIsPerfectMatchEnabled = createSwitchHook({ ask: resolve(ExperimentTags.PerfectMatch) })
export const useIsChatIcebreakerEnabled = createSwitchHook({ ask: resolve(ExperimentTags.Icebreakers) })
export const useIsNewStarsEnabled = createSwitchHook({ ask: resolve(ExperimentTags.NewStars) })

export const useIsTotemCustomizationEnabled = createSwitchHook({ ask: areOutfitsEnabled, isAskedForEachUser: true })

const useTotemStateSwitches = createSwitchHook({
  ask: async () => {
    const [totemStateDisabled, totemStateLevel2Enabled] = await Promise.all([
      FeatureResolver.resolve(ExperimentTags.TotemStateDisabled),
      FeatureResolver.resolve(ExperimentTags.TotemStateLevel2),
    ])
    return { totemStateDisabled, totemStateLevel2Enabled }
  },
  isShared: false,
})
const unanswered = { totemStateDisabled: null, totemStateLevel2Enabled: null }
export const useIsTotemStateEnabled = () => useTotemStateSwitches() ?? unanswered

/** Whether the 3D view is enabled. If the phone has the 3D view, it is enabled for all signed-in users. */
export const useIsUnityEnabled = () => {
  const isSignedIn = useStream(FeatureResolver.isStarted$)
  return isSignedIn && has3dView() ? true : null
}
