import { memo, useState } from 'react'
import { CardButton, PersonCardMark } from '@/contacts/components/grid/card-button'
import { PersonCard } from '@/contacts/components/grid/person-card'
import { openChat } from '@/contacts/components/open-chat'
import { LoggerServices } from '@/core/logger'
import type { UserDetails } from '@/models/people/user-details'
import { RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'

interface NewStarsCardProps {
  user: UserDetails
  hasMessages: boolean
}

/** A person who is suggested for today, with one of their interests. */
export const NewStarsCard = memo(({ user, hasMessages }: NewStarsCardProps) => {
  const [luck] = useState(Math.random)
  const { interests = [] } = user
  const interest = interests[Math.floor(luck * interests.length)]
  const write = () => openChat(user, RootRoutes.Profile)

  return (
    <PersonCard
      user={user}
      service={LoggerServices.NewStars}
      label={interest}
      labelStyle={interest && labelStyleOf(interest)}
      onPress={write}
    >
      {hasMessages ? (
        <PersonCardMark icon={images.checkIconRounded} />
      ) : (
        <CardButton label={strings.chat} name={user.name} icon={images.chatOutline} onPress={write} />
      )}
    </PersonCard>
  )
})

/** The largest font size at which a letter fits in the card. */
const WIDTH = 240

/** Returns a text style for an interest. A long word gets a smaller font, so that it fits in one line. */
const labelStyleOf = (interest: string) => {
  const longestWord = Math.max(...interest.split(/\s+/).map(({ length }) => length))
  const fontSize = scaleSize(Math.min(interest.length > 8 ? 24 : 36, WIDTH / longestWord))
  return { fontSize, lineHeight: fontSize * 1.15, textTransform: 'none' } as const
}
