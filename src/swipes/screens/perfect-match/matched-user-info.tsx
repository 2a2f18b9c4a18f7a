import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { PhotoShade } from '@/components/photo/photo-shade'
import { UserPhoto } from '@/components/photo/user-photo'
import { getFittingFontSize } from '@/components/text/fitting-text'
import { Text } from '@/components/text/text'
import type { UserDetails } from '@/models/people/user-details'
import { formatString, strings } from '@/resources/strings'
import {
  bottomGradientColors,
  brandFontFamilyBold,
  colors,
  PERFECT_MATCH_USER_IMAGE_SIZE,
  scaleSize,
  scaleSizeByHeight,
  textShadowStyle,
} from '@/resources/theme'
import { ButtonWithTimer } from './button-with-timer'
import { Interests } from './interests'
import { matchCardWidth, matchPhotoHeight, tallMatchPhotoHeight } from './match-card-sizes'
import { MatchPercentBar } from './match-percent-bar'
import { usePerfectMatch } from './use-perfect-match'

interface MatchedUserInfoProps {
  matchedUser: UserDetails
  attendeeId: string
  commonInterests: readonly string[]
  onChatOpen: () => void
}

const SHOWN_PRONOUNS = 2
const NAME_SIZE = scaleSizeByHeight(35)
/** The space beside the name, where the other person's totem is. */
const BESIDE_NAME = scaleSize(70)
const nameRoom = matchCardWidth - scaleSize(15) - BESIDE_NAME

/** The content of the card for a perfect match. It shows the other person, and a button that opens the chat. */
export const MatchedUserInfo = ({ matchedUser, attendeeId, commonInterests, onChatOpen }: MatchedUserInfoProps) => {
  const { name, pronouns = [] } = matchedUser
  const perfectMatch = usePerfectMatch(attendeeId)
  const hasCommonInterests = commonInterests.length > 0
  const button = <ButtonWithTimer {...perfectMatch} onChatOpen={onChatOpen} />

  return (
    <>
      <View style={[styles.photo, !hasCommonInterests && styles.tallPhoto]}>
        <UserPhoto user={matchedUser} size={PERFECT_MATCH_USER_IMAGE_SIZE} style={StyleSheet.absoluteFill} />
        <PhotoShade />
        <LinearGradient colors={titleShade} style={styles.titleShade} />
        <View style={styles.bar}>
          <MatchPercentBar {...perfectMatch} />
        </View>
        <View style={[styles.title, !hasCommonInterests && styles.highTitle]}>
          <Text
            numberOfLines={1}
            style={[styles.text, styles.name, { fontSize: getFittingFontSize(name ?? '', NAME_SIZE, nameRoom) }]}
          >
            {name}
          </Text>
          <Text style={styles.text}>{pronouns.slice(0, SHOWN_PRONOUNS).join('/')}</Text>
          {pronouns.length > SHOWN_PRONOUNS && (
            <Text style={styles.text}>
              {formatString(strings['and-others'], pronouns.length - SHOWN_PRONOUNS).trim()}
            </Text>
          )}
        </View>
        {!hasCommonInterests && <View style={styles.pinnedButton}>{button}</View>}
      </View>
      {hasCommonInterests && (
        <View style={styles.lowerPart}>
          <Interests interests={commonInterests} attendeeId={attendeeId} />
          {button}
        </View>
      )}
    </>
  )
}

/** The gradient that darkens the photo behind the screen's title. */
const titleShade = bottomGradientColors.toReversed() as [string, string]

const styles = StyleSheet.create({
  photo: { borderRadius: 25, height: matchPhotoHeight, overflow: 'hidden' },
  tallPhoto: { height: tallMatchPhotoHeight },
  titleShade: { height: scaleSize(70), left: 0, position: 'absolute', right: 0, top: 0 },
  bar: { left: scaleSize(22), position: 'absolute', right: scaleSize(22), top: scaleSizeByHeight(26) },
  title: { bottom: scaleSizeByHeight(12), left: scaleSize(15), position: 'absolute', right: BESIDE_NAME },
  highTitle: { bottom: scaleSizeByHeight(76) },
  text: {
    color: colors.onColor,
    fontSize: scaleSizeByHeight(16),
    ...textShadowStyle(6),
  },
  name: { fontFamily: brandFontFamilyBold },
  pinnedButton: { bottom: scaleSize(12), left: scaleSize(12), position: 'absolute', right: scaleSize(12) },
  lowerPart: { padding: scaleSize(12), paddingTop: scaleSizeByHeight(16) },
})
