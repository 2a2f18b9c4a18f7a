import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { CurrentUserTotem } from '@/components/totem-picture/current-user-totem'
import { useMatch } from '@/hooks'
import { getPerfectMatchData } from '@/models/people/user-event'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'

const TOTEM = scaleSizeByHeight(220)
const SMALLEST = scaleSizeByHeight(80)
/** Beneath the time that a perfect match has left. */
const BELOW_TIMER = scaleSize(82)

/** Stands where two people's messages will be. Theirs stays a secret until then, so it's the user's own totem. */
export const EmptyChat = ({ userId }: { userId: string }) => {
  const match = useMatch(userId)
  const isPerfectMatch = match !== undefined && getPerfectMatchData(match) !== undefined
  const [size, setSize] = useState(TOTEM)

  return (
    <View style={[styles.area, isPerfectMatch && styles.belowTimer]}>
      <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout.height)} style={styles.totem}>
        {size >= SMALLEST && <CurrentUserTotem size={size} />}
      </View>
      {match && (
        <>
          <Text role="heading" style={styles.title}>
            {strings['match-congratulations-title']}
          </Text>
          <Text style={styles.subtitle}>{strings['match-congratulations-screen-subtitle']}</Text>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    flex: 1,
    justifyContent: 'center',
    paddingVertical: scaleSize(16), // the totem's ears reach a little beyond its place
    width: deviceWidth,
  },
  belowTimer: { paddingTop: BELOW_TIMER },
  /** Gets smaller when the keyboard leaves little room: the words stay. */
  totem: { flexShrink: 1, height: TOTEM },
  title: {
    flexShrink: 0,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(24),
    marginTop: scaleSize(24),
    textAlign: 'center',
  },
  subtitle: {
    color: colors.secondaryText,
    flexShrink: 0,
    fontSize: scaleSize(14),
    marginTop: scaleSize(8),
    textAlign: 'center',
  },
})
