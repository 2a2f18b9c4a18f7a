import { Tabs } from '@/contacts/components/current-tab'
import { PeopleGrid } from '@/contacts/components/grid/people-grid'
import { useEmptyListText } from '@/contacts/components/unread-list'
import { useCurrentTab } from '@/contacts/components/use-current-tab'
import { context } from '@/core/context'
import { useLikes } from '@/hooks'
import { strings } from '@/resources/strings'
import { LikesListItem } from './likes-list-item'

/** Who likes the user, the newest first. */
export const LikesScreen = () => {
  useCurrentTab(Tabs.Likes)

  return (
    <PeopleGrid
      userIds={useLikes().likesIds}
      fetchAction={context.likes.actions.fetchLikesByPage}
      renderCard={renderCard}
      placeholder={useEmptyListText(context.likes.selectors, placeholder)}
    />
  )
}

const renderCard = (userId: string) => <LikesListItem userId={userId} />

const placeholder = {
  title: strings['likes-list-placeholder-title'],
  subtitle: strings['likes-list-placeholder-subtitle'],
}
