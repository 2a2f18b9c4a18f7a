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

/** The people who like the user, newest first. */
export const LikesScreen = () => {
  const [guard] = useState(createPressGuard)
  const isPressing = useStream(guard.isPressing$)
  const userIds = useStandingCards(useLikes().likesIds, isPressing)
  useLayoutEffect(() => guard.follow(userIds), [guard, userIds])
  useDelayPopupsWhile(isPressing)
  useHighlightTab(Tabs.Likes)

  return (
    <PeopleGrid
      userIds={userIds}
      fetchAction={context.likes.actions.fetchLikesByPage}
      renderCard={(userId) => <LikesListItem userId={userId} guard={guard} />}
      placeholder={useEmptyListText(context.likes.selectors, placeholder)}
    />
  )
}

/** Keeps the cards in place while the user likes several people. These people disappear from the list afterwards. */
const useStandingCards = (userIds: readonly string[], isPressing: boolean) => {
  const [before, setBefore] = useState(userIds)
  if (!isPressing && before !== userIds) setBefore(userIds)
  return useMemo(() => (isPressing ? keepCardPositions(before, userIds) : userIds), [isPressing, before, userIds])
}

const placeholder = {
  title: strings['likes-list-placeholder-title'],
  subtitle: strings['likes-list-placeholder-subtitle'],
}
