import { useLayoutEffect, useState } from 'react'
import { Tabs } from '@/contacts/components/current-tab'
import { PeopleGrid } from '@/contacts/components/grid/people-grid'
import { useEmptyListText } from '@/contacts/components/unread-list'
import { useCurrentTab } from '@/contacts/components/use-current-tab'
import { useLikes } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { strings } from '@/resources/strings'
import { createAim } from './aim'
import { LikesListItem } from './likes-list-item'

/** Who likes the user, the newest first. */
export const LikesScreen = () => {
  const { likesIds } = useLikes()
  const [aim] = useState(createAim)
  useLayoutEffect(() => aim.follow(likesIds), [aim, likesIds])
  useCurrentTab(Tabs.Likes)

  return (
    <PeopleGrid
      userIds={likesIds}
      fetchAction={context.likes.actions.fetchLikesByPage}
      renderCard={(userId) => <LikesListItem userId={userId} aim={aim} />}
      placeholder={useEmptyListText(context.likes.selectors, placeholder)}
    />
  )
}

const placeholder = {
  title: strings['likes-list-placeholder-title'],
  subtitle: strings['likes-list-placeholder-subtitle'],
}
