import { useEffect, useState } from 'react'
import { useIsInFront } from '@/hooks'
import { createComposition } from '../../components/composer/composition'
import { openDrafts } from '../../dialog/drafts'

/** What the user writes to one person. It is there again when they come back. */
export const useDialogComposition = (userId: string) => {
  const [drafts] = useState(openDrafts)
  const [composition] = useState(() => createComposition(drafts.get(userId)))

  useEffect(() => () => void drafts.set(userId, composition.draft), [drafts, composition, userId])
  const isInFront = useIsInFront()
  useEffect(() => {
    if (!isInFront) composition.closePanel()
  }, [composition, isInFront])
  return composition
}
