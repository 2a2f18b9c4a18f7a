import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { MINUTE } from '@/core/utilities/duration'
import { brandFontFamilyBold, colors, scaleSize, screenColors } from '@/resources/theme'
import { getTimeToNextLevel } from './time-to-next-level'

/** Counts down to the next friendship level. Fetches the new level at least a minute after the end. */
export const FriendshipTimer = ({ nextLevelTime }: { nextLevelTime: string }) => {
  const [, drawAgain] = useState(0)

  useEffect(() => {
    const look = () => {
      drawAgain((times) => times + 1)
      if (getTimeToNextLevel(nextLevelTime).isOver) context.currentUser.actions.fetchUserTotemFriendship()
    }
    look()
    const looks = setInterval(look, MINUTE)
    return () => clearInterval(looks)
  }, [nextLevelTime])

  return (
    <View role="timer" style={styles.pill}>
      <Text style={styles.text}>{getTimeToNextLevel(nextLevelTime).label}</Text>
    </View>
  )
}

const HEIGHT = scaleSize(28)

const styles = StyleSheet.create({
  pill: {
    backgroundColor: screenColors.salem,
    borderRadius: HEIGHT / 2,
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: scaleSize(12),
  },
  text: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 14 },
})
