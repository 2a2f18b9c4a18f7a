import { useEffect, useState } from 'react'
import { useIsInFront } from '@/hooks'
import { createComposition } from '../../components/composer/composition'
import { draftOf, keepDraft } from '../../dialog/drafts'

/** What the user writes to one person. It is there again when they come back. */
export const useDialogComposition = (userId: string) => {
  const [composition] = useState(() => createComposition(draftOf(userId)))

  useEffect(() => () => keepDraft(userId, composition.draft), [composition, userId])
  const isInFront = useIsInFront()
  useEffect(() => {
    if (!isInFront) composition.closePanel()
  }, [composition, isInFront])
  return composition
}
