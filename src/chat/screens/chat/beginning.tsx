import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useCurrentUserTotem, useMatch, useTotemImageUri } from '@/hooks'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'

/** Stands where two people's messages will be. Theirs stays a secret until then, so it's the user's own totem. */
export const Beginning = ({ userId }: { userId: string }) => {
  const ownTotem = useTotemImageUri(useCurrentUserTotem())
  const hasMatch = useMatch(userId) !== undefined

  return (
    <View style={styles.area}>
      <View style={styles.middle}>
        <TotemPicture image={ownTotem} size={scaleSizeByHeight(220)} />
        {hasMatch && (
          <>
            <Text role="heading" style={styles.title}>
              {strings['match-congratulations-title']}
            </Text>
            <Text style={styles.subtitle}>{strings['match-congratulations-screen-subtitle']}</Text>
          </>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  /** When the keyboard leaves too little room, the words stay. */
  area: { flex: 1, justifyContent: 'flex-end', width: deviceWidth },
  middle: { alignItems: 'center', flexShrink: 0, marginVertical: 'auto', paddingBottom: scaleSize(16) },
  title: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(24), marginTop: scaleSize(24), textAlign: 'center' },
  subtitle: { color: colors.secondaryText, fontSize: scaleSize(14), marginTop: scaleSize(8), textAlign: 'center' },
})
