import isEqual from 'fast-deep-equal'
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { context } from '@/context'
import { repeatUntilDone } from '@/core/retries'
import { toggleItem } from '@/core/utilities/lists'
import { useStream } from '@/hooks'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { onApplicationStateChange } from '@/platform/device/app-state'

/** Whether the user's interests are fetched. A change before that would overwrite the interests on the server. */
const useIsKnown = () => {
  const [isKnown, setIsKnown] = useState(false)
  useEffect(() => {
    const reading = repeatUntilDone(context.currentUser.actions.fetchUserInterests, undefined).subscribe(
      (outcome) => outcome === 'done' && setIsKnown(true),
    )
    return () => reading.unsubscribe()
  }, [])
  return isKnown
}

/**
 * The user's interests, with the changes made on this screen. The changes are sent when the user leaves the screen or
 * the application.
 */
export const useSelectedInterests = () => {
  const navigation = useStackNavigation<'EditTags'>()
  const isKnown = useIsKnown()
  const stored = useStream(context.currentUser.selectors.interests$)
  const [picked, setPicked] = useState<string[]>()
  const newest = useRef(picked)
  useLayoutEffect(() => {
    newest.current = picked
  }, [picked])

  useEffect(() => {
    const send = () => {
      const interests = newest.current
      if (!interests || isEqual(interests, context.currentUser.selectors.interests)) return
      context.currentUser.actions.updateInterests({ interests })
    }
    const ends = [
      navigation.addListener('beforeRemove', send),
      navigation.addListener('blur', send),
      onApplicationStateChange((state) => state === 'background' && send()),
    ]
    return () => {
      for (const end of ends) end()
    }
  }, [navigation])

  return {
    isKnown,
    selection: picked ?? stored,
    toggle: useCallback(
      (tag: string) => () => {
        if (isKnown) setPicked((now) => toggleItem(now ?? context.currentUser.selectors.interests, tag))
      },
      [isKnown],
    ),
  }
}
