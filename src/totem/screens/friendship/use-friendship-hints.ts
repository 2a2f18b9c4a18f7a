import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StorageKeys } from '@/core/storage'
import { FriendshipHintType } from '../../components/friendship/friendship-hint'
import { showHintsOnce } from '../../components/show-hints-once'

const { ProgressBar, Timer } = FriendshipHintType

/** Three hints about friendship, shown one after another. They open automatically once for each user of this phone. */
export const useFriendshipHints = () => {
  const [hint, setHint] = useState<FriendshipHintType>()
  const start = useCallback(() => setHint(ProgressBar), [])

  useFocusEffect(
    useCallback(() => {
      void showHintsOnce(StorageKeys.FriendshipHintsShown, start)
    }, [start]),
  )

  const next = () => setHint((shown) => (shown === undefined || shown === Timer ? undefined : shown + 1))
  return { hint, start, next }
}
