import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Backdrop } from '@/components/layers/backdrop'
import { CloseIcon } from '@/components/layers/close-icon'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { Text } from '@/components/text/text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { getGradientPoints } from '@/core/utilities/gradient-points'
import { useCurrentUser, useTotemImageUri, useUser } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes, RootRoutes } from '@/navigation/routes'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import {
  brandFontFamilyItalicHeavy,
  colors,
  palette,
  scaleSize,
  scaleSizeByHeight,
  textShadowStyle,
} from '@/resources/theme'
import { MatchCardDecorations } from './match-card-decorations'
import { matchCardWidth } from './match-card-sizes'
import { MatchedUserInfo } from './matched-user-info'

const MOST_INTERESTS = 3

/** Announces a perfect match, a match with a time limit. A button opens the chat. */
export const PerfectMatchModal = () => {
  const { attendeeId } = useParams<'PerfectMatchModal'>()
  const { user: me } = useCurrentUser()
  const { user: matchedUser } = useUser(attendeeId)
  const close = useCloseScreen()
  useEscapeKey(close)

  const isShared = (interest: string) => me.interests?.includes(interest)
  const commonInterests = [...new Set(matchedUser.interests)].filter(isShared).slice(0, MOST_INTERESTS)
  const theirTotem = useTotemImageUri(matchedUser.totem ?? {})
  const myTotem = useTotemImageUri(me.totem ?? {})

  useEffect(() => {
    const payload = { perfectMatchTrackerMatchId: attendeeId }
    Logger.log({ service: LoggerServices.PerfectMatch, message: LoggerMessages.PerfectMatchShowModalSucceed, payload })
  }, [attendeeId])

  const openChat = () => {
    close()
    const { name } = matchedUser
    Navigator.navigate(RootRoutes.Chat, { userId: attendeeId, name, screen: ContactRoutes.Contacts })
  }

  return (
    <Backdrop onClose={close} style={styles.screen}>
      <CloseIcon />
      <View>
        <View style={styles.myTotem}>
          <TotemPicture image={myTotem} size={scaleSizeByHeight(200)} />
        </View>
        <LinearGradient
          colors={[palette.purple, palette.darkBlue]}
          locations={[0.2, 1]}
          {...getGradientPoints(100)}
          style={styles.card}
        >
          <MatchedUserInfo
            matchedUser={matchedUser}
            attendeeId={attendeeId}
            commonInterests={commonInterests}
            onChatOpen={openChat}
          />
        </LinearGradient>
        {commonInterests.length > 0 && <MatchCardDecorations />}
        <View style={styles.theirTotem}>
          <TotemPicture image={theirTotem} size={scaleSizeByHeight(190)} />
        </View>
        <View style={styles.titlePlace}>
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {strings['perfect-match']}
          </Text>
        </View>
      </View>
    </Backdrop>
  )
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: palette.daisyBush7, flex: 1, justifyContent: 'center' },
  card: { borderRadius: 25, width: matchCardWidth },
  /** The title is wider than the card. */
  titlePlace: {
    alignItems: 'center',
    left: -scaleSize(45),
    pointerEvents: 'none',
    position: 'absolute',
    right: -scaleSize(45),
    top: -scaleSize(26),
  },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyItalicHeavy,
    fontSize: scaleSize(40),
    lineHeight: scaleSize(46),
    paddingHorizontal: scaleSize(6), // adds space for the slanted letters, whose ends would be cut off
    ...textShadowStyle(8),
  },
  myTotem: {
    left: -scaleSize(70),
    pointerEvents: 'none',
    position: 'absolute',
    top: scaleSizeByHeight(57),
    transform: [{ rotate: '-60deg' }],
  },
  theirTotem: {
    pointerEvents: 'none',
    position: 'absolute',
    right: -scaleSize(120),
    top: scaleSizeByHeight(177),
    transform: [{ rotate: '9deg' }],
  },
})
