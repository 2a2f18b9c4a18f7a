import { Image, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { PopInAnimation } from '@/components/pop-in/pop-in-animation'
import { Text } from '@/components/text/text'
import { useCurrentUserTotem, useTotemImageUri } from '@/hooks'
import { RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { type FriendshipLevel, FriendshipLevelBonuses } from '../../components/friendship/friendship-levels'
import { FriendshipProgressBar } from '../../components/friendship/friendship-progress-bar'
import { TotemNewsLayout } from '../../components/totem-news-layout'

/** Shows that the friendship with the totem has reached a new level. Also shows the bonuses of this level. */
export const FriendsUpScreen = () => {
  const navigation = useStackNavigation()
  const { level = 0, onComplete } = useParams<'FriendsUp'>()
  const { friendship: _, ...look } = useCurrentUserTotem()
  const image = useTotemImageUri(look)
  const bonuses = FriendshipLevelBonuses[level as FriendshipLevel] ?? []

  return (
    <TotemNewsLayout
      buttonTitle={strings['take-a-look']}
      onPress={() => navigation.replace(RootRoutes.Friendship, { onComplete })}
    >
      <View style={styles.picture}>
        <PopInAnimation delay={300}>
          <Image source={images.pawLarge} style={styles.paw} />
        </PopInAnimation>
        <PopInAnimation delay={450} style={styles.totem}>
          {image && <RetryingImage source={image} contentFit="contain" style={styles.fill} />}
        </PopInAnimation>
      </View>
      <FriendshipProgressBar progress={level} white disabled />
      <Text role="heading" style={styles.title}>
        {strings['friends-up']}
      </Text>
      <View style={styles.bonuses}>
        {bonuses.map(({ title, image: picture }, index) => (
          <PopInAnimation key={title} delay={800 + 120 * index} style={styles.bonus}>
            <Image source={picture} accessibilityLabel={title} resizeMode="contain" style={styles.bonusPicture} />
          </PopInAnimation>
        ))}
      </View>
    </TotemNewsLayout>
  )
}

const BONUS = scaleSizeByHeight(73)

const styles = StyleSheet.create({
  picture: { alignItems: 'center', height: scaleSizeByHeight(330), pointerEvents: 'none', width: deviceWidth },
  paw: { height: 102, tintColor: colors.onColor, width: 102 },
  totem: { bottom: 0, height: scaleSizeByHeight(285), position: 'absolute', width: deviceWidth },
  fill: { flex: 1 },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(38),
    lineHeight: scaleSize(44),
    marginVertical: scaleSizeByHeight(14),
    textTransform: 'uppercase',
  },
  bonuses: { flexDirection: 'row', gap: scaleSize(10), justifyContent: 'center' },
  bonus: {
    alignItems: 'center',
    backgroundColor: palette.white2,
    borderRadius: 20,
    height: BONUS,
    justifyContent: 'center',
    width: BONUS,
  },
  bonusPicture: { height: '75%', width: '75%' },
})
