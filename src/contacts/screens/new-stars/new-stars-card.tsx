import { memo, useState } from 'react'
import { GridCard } from '@/contacts/components/grid/grid-card'
import { RoundButton, RoundMark } from '@/contacts/components/grid/round-button'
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

/** Somebody suggested for this day, with one of the things that they like. */
export const NewStarsCard = memo(({ user, hasMessages }: NewStarsCardProps) => {
  const [luck] = useState(Math.random)
  const { interests = [] } = user
  const interest = interests[Math.floor(luck * interests.length)]
  const write = () => openChat(user, RootRoutes.Profile)

  return (
    <GridCard
      user={user}
      service={LoggerServices.NewStars}
      label={interest}
      labelStyle={interest && interest.length > LONG ? longLabel : shortLabel}
      onPress={write}
    >
      {hasMessages ? (
        <RoundMark icon={images.checkIconRounded} />
      ) : (
        <RoundButton label={strings.chat} icon={images.chatOutline} onPress={write} />
      )}
    </GridCard>
  )
})

const LONG = 8
const longLabel = { fontSize: scaleSize(24), lineHeight: scaleSize(28) }
const shortLabel = { fontSize: scaleSize(36), lineHeight: scaleSize(40) }
