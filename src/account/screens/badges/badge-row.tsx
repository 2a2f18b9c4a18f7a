import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import type { BadgeConfig } from '@/resources/catalogues/badges'
import { brandFontFamilyBold, colors, palette } from '@/resources/theme'
import { WearBadgeButton } from './wear-badge-button'

interface BadgeRowProps {
  badge: BadgeConfig
  isAchieved: boolean
  isWorn: boolean
  isFull: boolean
  onPress: (badgeId: string) => void
}

/** Shows a badge, and how to earn it. The picture is dark until the user has earned the badge. */
export const BadgeRow = memo(({ badge, isAchieved, isWorn, isFull, onPress }: BadgeRowProps) => {
  const { badgeId, name, taskText, imageUrl } = badge

  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        <RetryingImage source={imageUrl} contentFit="contain" style={StyleSheet.absoluteFill} />
        {!isAchieved && (
          <RetryingImage
            source={imageUrl}
            contentFit="contain"
            tintColor="black"
            style={[StyleSheet.absoluteFill, styles.dark]}
          />
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.task}>{taskText}</Text>
      </View>
      <WearBadgeButton
        name={name}
        isWorn={isWorn}
        isFull={isFull && !isWorn}
        disabled={!isAchieved}
        onPress={() => onPress(badgeId)}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: palette.white12,
    borderRadius: 20,
    flexDirection: 'row',
    gap: 12,
    minHeight: 88,
    padding: 12,
  },
  picture: { height: 64, width: 64 },
  dark: { opacity: 0.7 },
  texts: { flex: 1, gap: 3 },
  name: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: 17,
    lineHeight: 21,
    textTransform: 'capitalize',
  },
  task: { color: colors.onColor, fontSize: 14, lineHeight: 18 },
})
