import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { badgeAreaHeight, badgePositions } from '@/components/person/badge-positions'
import { RetryingImage } from '@/components/photo/retrying-image'
import { useBadges, useUserBadges } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { scaleSize } from '@/resources/theme'

interface UserBadgesProps {
  badges: NonNullable<UserDetails['badges']>
  /** Whether to hide the badge on the right. */
  rightHidden: boolean
}

/** Up to three badges around a person's photo. */
export const UserBadges = memo(({ badges, rightHidden }: UserBadgesProps) => {
  const { equipedBadges } = useUserBadges(badges)
  const catalogue = useBadges().badges

  return (
    <View style={styles.area}>
      {equipedBadges.slice(0, badgePositions.length).map(({ badgeId }, index) => {
        const { imageUrl, name } = catalogue[badgeId] ?? {}
        if (!imageUrl || (rightHidden && index === 1)) return null
        return (
          <RetryingImage
            key={badgeId}
            source={imageUrl}
            contentFit="contain"
            accessibilityLabel={name}
            style={badgePositions[index]}
          />
        )
      })}
    </View>
  )
})

const styles = StyleSheet.create({
  area: {
    height: badgeAreaHeight,
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: -scaleSize(15),
  },
})
