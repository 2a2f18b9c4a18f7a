import { useLayoutEffect, useMemo, useState } from 'react'
import { Tabs } from '@/contacts/components/current-tab'
import { useEmptyListText } from '@/contacts/components/empty-list-text'
import { PeopleGrid } from '@/contacts/components/grid/people-grid'
import { useHighlightTab } from '@/contacts/components/use-highlight-tab'
import { useLikes } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { useDelayPopupsWhile } from '@/navigation/popups/use-delay-popups-while'
import { strings } from '@/resources/strings'
import { LikesListItem } from './likes-list-item'
import { createPressGuard, keepCardPositions } from './press-guard'

/** Who likes the user, the newest first. */
export const LikesScreen = () => {
  const [aim] = useState(createPressGuard)
  const isPressing = useStream(aim.isPressing$)
  const userIds = useStandingCards(useLikes().likesIds, isPressing)
  useLayoutEffect(() => aim.follow(userIds), [aim, userIds])
  useDelayPopupsWhile(isPressing)
  useHighlightTab(Tabs.Likes)

  return (
    <PeopleGrid
      userIds={userIds}
      fetchAction={context.likes.actions.fetchLikesByPage}
      renderCard={(userId) => <LikesListItem userId={userId} aim={aim} />}
      placeholder={useEmptyListText(context.likes.selectors, placeholder)}
    />
  )
}

/** Who was liked back leaves the list. While more are, nobody moves up. */
const useStandingCards = (userIds: readonly string[], isPressing: boolean) => {
  const [before, setBefore] = useState(userIds)
  if (!isPressing && before !== userIds) setBefore(userIds)
  return useMemo(() => (isPressing ? keepCardPositions(before, userIds) : userIds), [isPressing, before, userIds])
}

const placeholder = {
  title: strings['likes-list-placeholder-title'],
  subtitle: strings['likes-list-placeholder-subtitle'],
}
