import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/button/button'
import { SpokenText } from '@/components/text/spoken-text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useCurrentUserTotem, useTotemImageUri } from '@/hooks'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'

interface FailureViewProps {
  text: string
  /** The text colour, to match the background. */
  color?: string
  busy?: boolean
  onRetry: () => void
}

/** Shown in place of content that couldn't be loaded: the user's totem, a text and a retry button. */
export const FailureView = ({ text, color = colors.text, busy, onRetry }: FailureViewProps) => {
  const ownTotem = useTotemImageUri(useCurrentUserTotem())

  return (
    <View style={styles.area}>
      {ownTotem && <TotemPicture image={ownTotem} size={scaleSize(180)} />}
      <SpokenText style={[styles.text, { color }]}>{text}</SpokenText>
      <Button title={strings['try-again-button']} busy={busy} onPress={onRetry} style={styles.button} />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', paddingHorizontal: 32 },
  text: {
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(18),
    lineHeight: scaleSize(24),
    marginBottom: scaleSize(24),
    marginTop: scaleSize(32),
    textAlign: 'center',
  },
  button: { width: scaleSize(220) },
})
