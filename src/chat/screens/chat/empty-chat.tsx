import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { CurrentUserTotemPicture } from '@/components/totem-picture/current-user-totem-picture'
import { useMatch } from '@/hooks'
import { getPerfectMatchData } from '@/models/people/user-event'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'

const TOTEM = scaleSizeByHeight(220)
/** The totem is hidden if there is less space than this. */
const SMALLEST = scaleSizeByHeight(80)
/** The space for the timer of a perfect match, which is a match with a time limit. */
const BELOW_TIMER = scaleSize(82)

/** The content of an empty chat. It shows the user's totem, because the other person's may be hidden. */
export const EmptyChat = ({ userId }: { userId: string }) => {
  const match = useMatch(userId)
  const isPerfectMatch = match !== undefined && getPerfectMatchData(match) !== undefined
  const [size, setSize] = useState(TOTEM)

  return (
    <View style={[styles.area, isPerfectMatch && styles.belowTimer]}>
      <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout.height)} style={styles.totem}>
        {size >= SMALLEST && <CurrentUserTotemPicture size={size} />}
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
    paddingVertical: scaleSize(16), // leaves space for the totem's ears, which are a little outside of its view
    width: deviceWidth,
  },
  belowTimer: { paddingTop: BELOW_TIMER },
  /** If the open keyboard leaves little space, the totem shrinks, so that the text is visible. */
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
