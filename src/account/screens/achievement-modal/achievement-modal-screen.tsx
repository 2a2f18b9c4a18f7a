import { Image, StyleSheet } from 'react-native'
import { Medallion } from '@/account/components/medallion'
import { NewsCard } from '@/account/components/news-card'
import { Text } from '@/components/text/text'
import { AchievementType } from '@/core/enums'
import { useBadges } from '@/hooks'
import { RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors } from '@/resources/theme'

/** Congratulates on a new level or a new badge. */
export const AchievementModalScreen = () => {
  const { achievementType, achievementTitle = '', badgeId = '', level } = useParams<'AchievementModal'>()
  const { badges } = useBadges()
  const navigation = useStackNavigation()
  const showBadges = () => navigation.replace(RootRoutes.Badges)

  return achievementType === AchievementType.Level ? (
    <NewsCard
      picture={
        <Medallion>
          <Text style={styles.level}>{level}</Text>
        </Medallion>
      }
      title={achievementTitle}
      subtitle={strings['thats-the-spirit']}
      buttonTitle={strings['got-it']}
    />
  ) : (
    <NewsCard
      picture={
        <Medallion>
          <Image source={images.perfectMatchStar} style={styles.badge} />
        </Medallion>
      }
      title={strings['new-badge']}
      subtitle={badges[badgeId]?.name}
      buttonTitle={strings['open-badges']}
      onPress={showBadges}
    />
  )
}

const styles = StyleSheet.create({
  level: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 64 },
  badge: { height: 74, width: 76 },
})
