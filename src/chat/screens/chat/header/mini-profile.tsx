import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gallery } from '@/components/gallery/gallery'
import { PersonDescription } from '@/components/person/person-description'
import { UserInterests } from '@/components/person/user-interests'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import type { UserProfile } from '@/models/users/users-api'
import { whenIdle } from '@/platform/timing/when-idle'
import { palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'

/** At most this many lines of the person's description are shown. The whole text is in the profile. */
const LINES = 6

interface MiniProfileProps {
  user: UserProfile
  isPerfectMatch: boolean
  isShown: boolean
}

/** A part of the other person's profile, in the chat's header. It appears when the user pulls the header down. */
export const MiniProfile = ({ user, isPerfectMatch, isShown }: MiniProfileProps) => {
  const { id: userId, media, about, interests } = user
  const [isNeeded, setIsNeeded] = useState(false)
  useEffect(() => whenIdle(() => setIsNeeded(true)), [])

  if (!isNeeded) return null
  return (
    <View style={styles.profile}>
      {!isCustomerSupport(userId) && <Gallery small attendeeId={userId} media={media ?? []} isShown={isShown} />}
      <PersonDescription about={about} numberOfLines={LINES} style={styles.about} />
      {interests && (
        <UserInterests
          oneRow
          autoScrollEnabled={false}
          attendeeId={userId}
          interests={interests}
          isPerfectMatch={isPerfectMatch}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  profile: { paddingTop: scaleSizeByHeight(23) },
  about: {
    backgroundColor: palette.white12,
    borderRadius: scaleSize(12),
    marginBottom: scaleSizeByHeight(20),
    marginHorizontal: scaleSize(12),
    marginTop: scaleSize(19),
    paddingHorizontal: scaleSize(12),
    paddingVertical: scaleSize(8),
  },
})
