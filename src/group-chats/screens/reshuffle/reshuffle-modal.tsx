import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Backdrop } from '@/components/layers/backdrop'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { getGroupPicture } from '@/components/photo/group-picture'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize, screenColors, smallCapitalsStyle } from '@/resources/theme'

/** A popup that says that the members of a group have changed. */
export const ReshuffleModal = () => {
  const { groupId, group: groupBefore, onComplete } = useParams<'ReshuffleModal'>()
  const groupNow = useStream(context.groupChats.selectors.groupDetails$(groupId))
  const { name = '', thumbnail = '' } = groupBefore ?? groupNow ?? {}
  const close = useCloseScreen()
  useEscapeKey(close)

  useFocusEffect(useCallback(() => onComplete, [onComplete]))

  const openChat = () => {
    close()
    Navigator.navigate(RootRoutes.GroupChat, { groupId, name, thumbnail: getGroupPicture({ thumbnail }) })
  }

  return (
    <Backdrop onClose={close} style={styles.screen}>
      <View style={styles.card}>
        <View style={styles.untouched}>
          {thumbnail !== '' && (
            <RetryingImage source={getGroupPicture({ thumbnail })} contentFit="contain" style={styles.picture} />
          )}
          <Image source={images.pinkX} style={styles.cross} />
          <Image source={images.whiteRing} style={styles.ring} />
          <Text style={styles.news}>{strings['group-reshuffled']}</Text>
          <Text role="heading" style={styles.title}>
            {strings['whos-there']}
          </Text>
        </View>
        <BaseButton
          title={strings['check-it-out']}
          onPress={openChat}
          style={styles.button}
          titleStyle={styles.action}
        />
      </View>
    </Backdrop>
  )
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: screenColors.black56, flex: 1, justifyContent: 'center' },
  card: {
    backgroundColor: palette.electricViolet,
    borderRadius: 10,
    pointerEvents: 'box-none', // a touch next to the button reaches the backdrop, which closes the screen
    width: scaleSize(300),
  },
  untouched: { paddingHorizontal: 24, paddingTop: scaleSize(110), pointerEvents: 'none' },
  picture: {
    height: scaleSize(167),
    left: -scaleSize(25),
    position: 'absolute',
    top: -75,
    width: scaleSize(210),
  },
  cross: {
    height: 45,
    position: 'absolute',
    right: 56,
    top: 18,
    transform: [{ rotate: '-27deg' }],
    width: 42,
  },
  ring: { height: 29, position: 'absolute', right: 20, top: 58, transform: [{ rotate: '-43deg' }], width: 34 },
  news: { color: colors.onColor, ...smallCapitalsStyle(scaleSize(14)) },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(45),
    marginTop: scaleSize(8),
    ...smallCapitalsStyle(scaleSize(54)),
  },
  button: {
    alignSelf: 'center',
    backgroundColor: screenColors.safetyOrange,
    marginBottom: -25,
    marginTop: scaleSize(24),
    width: scaleSize(300) - 48,
  },
  action: { color: colors.text, fontFamily: brandFontFamilyBold },
})
