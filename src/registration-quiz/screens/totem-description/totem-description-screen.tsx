import { LinearGradient } from 'expo-linear-gradient'
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { ExpandableText } from '@/components/read-more/expandable-text'
import { Text } from '@/components/text/text'
import { TotemPicture, totemPictureSize } from '@/components/totem-picture/totem-picture'
import { useKnownTotems, useTotem } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  brandFontFamily,
  brandFontFamilyBold,
  brandFontFamilyHeavy,
  colors,
  deviceWidth,
  palette,
  screenColors,
  topInset,
} from '@/resources/theme'
import { PerfectMatch } from '../quiz-results/perfect-match'
import { TotemCharacteristics } from '../quiz-results/totem-characteristics'

const containerGradientColors = [palette.electricViolet, palette.brightTurquoise] as const
const hiddenContainerGradientColors = [screenColors.persianIndigo, screenColors.woodsmoke] as const

/** Replaces each character by "?" if the text is hidden. */
const hideText = (text = '', isHidden: boolean) => (isHidden ? text.replace(/./g, '?') : text)

/** Describes a totem. If the totem is new to the user, its name, picture and texts are hidden. */
export const TotemDescriptionScreen = () => {
  const { totemId, personalities = [] } = useParams<'TotemDescription'>()
  const { isKnownTotem } = useKnownTotems()
  const totem = useTotem(totemId)
  const match = useTotem(totem.preferredTotemId)
  const isHidden = !isKnownTotem(totemId)
  const gradient = isHidden ? hiddenContainerGradientColors : containerGradientColors

  const position = personalities.findIndex(({ id }) => id === totemId)
  const show = (neighbour = personalities[0]) => {
    if (neighbour) Navigator.navigate(RootRoutes.TotemDescription, { totemId: neighbour.id, personalities })
  }

  return (
    <LinearGradient colors={gradient} locations={[0.5, 0.5]} style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <LinearGradient colors={gradient} locations={[0.4, 1]} style={styles.content}>
          <Text role="heading" style={styles.title}>
            {hideText(totem.name, isHidden)}
          </Text>
          <View style={styles.pictureRow}>
            {personalities.length > 0 && (
              <Arrow label={strings.back} onPress={() => show(personalities[position - 1] ?? personalities.at(-1))} />
            )}
            <View style={styles.picture}>
              <View style={styles.disc} />
              <TotemPicture image={totem.image} name={totem.name} isHidden={isHidden} />
              {isHidden && <Image aria-hidden source={images.hiddentTotemLock} style={styles.lock} />}
            </View>
            {personalities.length > 0 && (
              <Arrow isForward label={strings.next} onPress={() => show(personalities[position + 1])} />
            )}
          </View>

          <Text role="heading" style={styles.heading}>
            {strings['who-is']}
          </Text>
          {isHidden ? (
            <Image aria-hidden source={images.hiddentDescriptionPlaceholder} style={styles.hiddenDescription} />
          ) : (
            <ExpandableText
              key={totemId}
              text={totem.description ?? ''}
              lines={7}
              moreTitle={strings['read-more']}
              lessTitle={strings['read-less']}
              style={styles.description}
            />
          )}
          <View style={styles.characteristics}>
            <TotemCharacteristics characteristics={totem.characteristics} isPurple isHidden={isHidden} />
          </View>
          <PerfectMatch
            name={hideText(match.name, isHidden)}
            image={match.image}
            isHidden={isHidden}
            badgeColor={palette.white2}
            color={isHidden ? colors.onColor : colors.text}
          />
          {!isHidden && (
            <BaseButton
              title={strings.share}
              titleStyle={styles.shareTitle}
              style={styles.share}
              onPress={() => Navigator.navigate(RootRoutes.Share, { totemId })}
            />
          )}
        </LinearGradient>
      </ScrollView>
      <VerticalGradient colors={[gradient[0], `${gradient[0]}00`]} locations={[0.55, 1]} style={styles.fade} />
    </LinearGradient>
  )
}

const Arrow = ({ label, isForward, onPress }: { label: string; isForward?: boolean; onPress: () => void }) => (
  <Pressable role="button" aria-label={label} hitSlop={15} style={isForward && styles.forward} onPress={onPress}>
    <Image source={images.backIcon} style={styles.arrow} />
  </Pressable>
)

const DISC = deviceWidth / 1.6

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { marginTop: topInset + 40, paddingBottom: bottomInset + 32, paddingHorizontal: 24 },
  /** A gradient behind the back button, in which scrolled content fades out. */
  fade: { height: topInset + 60, left: 0, pointerEvents: 'none', position: 'absolute', right: 0, top: 0 },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyHeavy,
    fontSize: 46,
    lineHeight: 52,
    marginBottom: 0.15 * totemPictureSize,
    textAlign: 'center',
  },
  pictureRow: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center', marginHorizontal: -12 },
  picture: { alignItems: 'center', height: totemPictureSize, justifyContent: 'center', width: totemPictureSize },
  disc: { backgroundColor: palette.white12, borderRadius: DISC / 2, height: DISC, position: 'absolute', width: DISC },
  lock: { position: 'absolute' },
  arrow: { height: 24, opacity: 0.2, tintColor: colors.onColor, width: 24 },
  forward: { transform: [{ rotate: '180deg' }] },
  heading: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 24, lineHeight: 30, marginTop: 36 },
  description: { color: colors.onColor, fontFamily: brandFontFamily, fontSize: 17, lineHeight: 24 },
  hiddenDescription: { height: 0.324 * (deviceWidth - 48), marginTop: 8, width: deviceWidth - 48 },
  characteristics: { marginVertical: 28 },
  share: { backgroundColor: screenColors.white3, borderRadius: 10, height: 50, marginTop: 36 },
  shareTitle: { color: colors.headerTitle, textTransform: 'uppercase' },
})
