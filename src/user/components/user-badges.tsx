import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { PersistentImage } from '@/components/photo/persistent-image'
import { useBadges, useUserBadges } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { scaleSize } from '@/resources/theme'

interface UserBadgesProps {
  badges: NonNullable<UserDetails['badges']>
  /** Leaves out the one at the right. */
  rightHidden: boolean
}

/** Up to three badges around a photo. */
export const UserBadges = memo(({ badges, rightHidden }: UserBadgesProps) => {
  const { equipedBadges } = useUserBadges(badges)
  const catalogue = useBadges().badges

  return (
    <View style={styles.area}>
      {equipedBadges.slice(0, slots.length).map(({ badgeId }, index) => {
        const { imageUrl, name } = catalogue[badgeId] ?? {}
        if (!imageUrl || (rightHidden && index === 1)) return null
        return (
          <PersistentImage
            key={badgeId}
            source={imageUrl}
            contentFit="contain"
            accessibilityLabel={name}
            style={[styles.badge, slots[index]]}
          />
        )
      })}
    </View>
  )
})

const slots = [
  {
    height: scaleSize(119),
    left: scaleSize(15),
    top: scaleSize(5),
    transform: [{ rotate: '-12.37deg' }],
    width: scaleSize(122),
  },
  { bottom: scaleSize(13), height: scaleSize(91), right: scaleSize(21), width: scaleSize(93) },
  {
    bottom: scaleSize(10),
    height: scaleSize(87),
    left: scaleSize(34),
    transform: [{ rotate: '12.59deg' }],
    width: scaleSize(88),
  },
]

const styles = StyleSheet.create({
  area: {
    height: scaleSize(221),
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: -scaleSize(15),
  },
  badge: { position: 'absolute' },
})
