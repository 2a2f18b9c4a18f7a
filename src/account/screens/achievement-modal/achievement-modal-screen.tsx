import { Image, ImageBackground, StyleSheet, View } from 'react-native'
import { useLevel } from '@/account/hooks/use-level'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { AchievementType } from '@/core/enums'
import { useBadges } from '@/hooks'
import { RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize, smallCapitalsStyle } from '@/resources/theme'
import { AchievementCard } from './achievement-card'

/** Congratulates the user on a new level or a new badge. */
export const AchievementModalScreen = () => {
  const { achievementType, achievementTitle, badgeId = '', level } = useParams<'AchievementModal'>()

  return achievementType === AchievementType.Level ? (
    <NewLevel title={achievementTitle} level={level} />
  ) : (
    <NewBadge badgeId={badgeId} />
  )
}

const NewLevel = ({ title, level }: { title?: string; level?: number }) => {
  const { experience, credits } = useLevel().previousLevelBenefits

  return (
    <AchievementCard
      emblem={
        <ImageBackground source={images.levelBg} style={styles.levelEmblem}>
          <Text style={styles.level}>{level}</Text>
        </ImageBackground>
      }
      praise={strings['thats-the-spirit']}
      title={title}
      buttonTitle={strings['got-it']}
    >
      {experience + credits > 0 && ( // both values are 0 while the bonus is unknown
        <>
          <Text style={styles.bonusTitle}>{strings['your-bonus']}</Text>
          <View style={styles.bonus}>
            <Text style={styles.amount}>
              {`${experience} `}
              <Text style={styles.unit}>{strings.xp}</Text>
              {` ${credits} `}
            </Text>
            <Image source={images.coinIcon} resizeMode="contain" style={styles.coin} />
          </View>
        </>
      )}
    </AchievementCard>
  )
}

const NewBadge = ({ badgeId }: { badgeId: string }) => {
  const { name, imageUrl } = useBadges().badges[badgeId] ?? {}
  const { onComplete } = useParams<'AchievementModal'>()
  const navigation = useStackNavigation()

  return (
    <AchievementCard
      emblem={<RetryingImage source={imageUrl} contentFit="contain" style={styles.badgeEmblem} />}
      praise={strings['new-badge']}
      title={name}
      buttonTitle={strings['open-badges']}
      onPress={() => navigation.replace(RootRoutes.Badges, { onComplete })}
    />
  )
}

const styles = StyleSheet.create({
  levelEmblem: { alignItems: 'center', height: scaleSize(150), justifyContent: 'center', width: scaleSize(150) },
  level: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: scaleSize(72) },
  badgeEmblem: { height: scaleSize(166), width: scaleSize(166) },
  bonusTitle: { ...smallCapitalsStyle(20), color: colors.onColor, lineHeight: 20, marginTop: 20 },
  bonus: { alignItems: 'center', flexDirection: 'row' },
  amount: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 30, lineHeight: 38 },
  unit: { ...smallCapitalsStyle(22) },
  coin: { height: 30, width: 30 },
})
