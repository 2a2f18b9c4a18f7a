import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { PhotoShade } from '@/components/photo/photo-shade'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { CardPhoto } from '@/contacts/components/card-photo'
import { openChat } from '@/contacts/components/open-chat'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { LoggerServices } from '@/core/logger'
import { useMatch, usePerfectMatchTimer } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { Icon } from '@/platform/views/icon'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize, smallCapitalsStyle, textShadowStyle } from '@/resources/theme'
import { matchItemMargin, matchItemPhotoHeight, matchItemWidth } from './matches-list-layout'

interface MatchesHorizontalListItemProps {
  userId: string
  isPerfectMatch: boolean
}

export const MatchesHorizontalListItem = memo(({ userId, isPerfectMatch }: MatchesHorizontalListItemProps) => {
  const match = useMatch(userId)
  const { color, isExpired } = usePerfectMatchTimer({ isPerfectMatch, needTimeSubscription: false })
  const user = match?.['user-details']
  if (!user) return null

  return (
    <PressableInScrollView
      role="button"
      aria-label={match.stale ? user.name : `${user.name}, ${strings.new}`}
      renderToHardwareTextureAndroid
      onPress={() => writeTo(user)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.photo}>
        <CardPhoto user={user} service={LoggerServices.MatchesHorizontalList} style={styles.fill} />
        {!match.stale && <PhotoShade />}
        {!match.stale && <Text style={[styles.label, !isExpired && { color }]}>{strings.new}</Text>}
      </View>
      {!isExpired && <View style={[styles.ring, { borderColor: color }]} />}
      <View style={styles.title}>
        <Text numberOfLines={1} style={styles.name}>
          {user.name}
        </Text>
        {user.isVerified && <Icon source={images.verifiedIcon} style={styles.verified} />}
      </View>
    </PressableInScrollView>
  )
})

const writeTo = (user: UserDetails) => {
  Annals.trackEvent(AnnalsEvents.MatchFromHorizontalListPressed, { attendeeId: user.id })
  context.matches.actions.markAsRead({ userId: user.id })
  openChat(user)
}

const RING = scaleSize(5)

const styles = StyleSheet.create({
  card: { margin: matchItemMargin, width: matchItemWidth },
  pressed: { opacity: 0.7 },
  photo: { borderRadius: scaleSize(5), height: matchItemPhotoHeight, justifyContent: 'flex-end', overflow: 'hidden' },
  fill: StyleSheet.absoluteFill,
  label: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    left: scaleSize(6),
    lineHeight: scaleSize(28),
    ...textShadowStyle(6),
    ...smallCapitalsStyle(scaleSize(36)),
  },
  ring: {
    borderRadius: 10,
    borderWidth: scaleSize(6),
    height: matchItemPhotoHeight + 2 * RING,
    left: -RING,
    pointerEvents: 'none',
    position: 'absolute',
    right: -RING,
    top: -RING,
  },
  title: { alignItems: 'center', flexDirection: 'row', marginTop: scaleSize(6) },
  name: { flexShrink: 1, fontSize: scaleSize(14), lineHeight: scaleSize(18) },
  verified: { height: scaleSize(16), marginLeft: scaleSize(5), width: scaleSize(16) },
})
