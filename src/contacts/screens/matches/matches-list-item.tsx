import { memo } from 'react'
import { CardButton } from '@/contacts/components/grid/card-button'
import { PersonCard } from '@/contacts/components/grid/person-card'
import { openChat } from '@/contacts/components/open-chat'
import { context } from '@/context'
import { LoggerServices } from '@/core/logger'
import { useMatch, usePerfectMatchTimer } from '@/hooks'
import { isSuperlike } from '@/models/people/user-event'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'

interface MatchesListItemProps {
  userId: string
  isPerfectMatch: boolean
}

export const MatchesListItem = memo(({ userId, isPerfectMatch }: MatchesListItemProps) => {
  const match = useMatch(userId)
  const { color, isExpired } = usePerfectMatchTimer({ isPerfectMatch, needTimeSubscription: false })
  const user = match?.['user-details']
  if (!user) return null

  const isSuperMatch = isSuperlike(match)
  const markAsRead = () => context.matches.actions.markAsRead({ userId })
  return (
    <PersonCard
      user={user}
      service={LoggerServices.MatchesScreen}
      label={isSuperMatch ? strings['super-like-match-hint'] : match.stale ? undefined : strings.new}
      labelStyle={!isSuperMatch && !isExpired && { color }}
      ringColor={isExpired ? undefined : color}
      onPress={() => {
        markAsRead()
        Navigator.goToProfile(userId, undefined, isPerfectMatch)
      }}
    >
      <CardButton
        label={strings.chat}
        name={user.name}
        icon={images.chatOutline}
        onPress={() => {
          markAsRead()
          openChat(user, ContactRoutes.Matches)
        }}
      />
    </PersonCard>
  )
})
