import { useEffect, useState } from 'react'
import { areOutfitsEnabled, FeatureResolver } from '@/core/configuration'
import { ExperimentTags } from '@/core/enums'
import { has3dView } from '@/platform/three-d-view/three-d-view'
import { useStream } from './use-stream'

interface Switch<Answer> {
  ask: () => Promise<Answer | null>
  /** Otherwise a screen asks once, and stays without an answer when the user leaves. */
  isAskedForEachUser?: boolean
  /** Whether a screen begins with the answer that another one got. */
  isShared?: boolean
}

/** A feature as screens see it: null until there is an answer, and while nobody is signed in. */
const createSwitchHook = <Answer>({ ask, isAskedForEachUser = false, isShared = true }: Switch<Answer>) => {
  let lastAnswer: Answer | null = null
  FeatureResolver.isStarted$.subscribe((isSignedIn) => {
    if (!isSignedIn) lastAnswer = null // or the next user would begin with it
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

/** Where there is a 3D view, every user has it, whatever their tags say. */
export const useIsUnityEnabled = () => {
  const isSignedIn = useStream(FeatureResolver.isStarted$)
  return isSignedIn && has3dView() ? true : null
}
