import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors } from '@/resources/theme'

interface NewsCardProps {
  /** Stands above the texts. */
  picture: ReactNode
  title: string
  subtitle?: string
  buttonTitle: string
  /** Where the button leads. Without it the button closes, as a touch beside the card does. */
  onPress?: () => void
}

/** Good news on a card over the dimmed screen. */
export const NewsCard = ({ picture, title, subtitle, buttonTitle, onPress }: NewsCardProps) => {
  const navigation = useNavigation()
  const close = () => navigation.goBack()

  return (
    <View style={styles.screen}>
      <Pressable role="button" aria-label={strings.close} style={StyleSheet.absoluteFill} onPress={close} />
      <View style={styles.card}>
        {picture}
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
        <Button title={buttonTitle} style={styles.button} onPress={onPress ?? close} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 32 },
  card: { alignItems: 'center', backgroundColor: colors.brandGround, borderRadius: 28, padding: 24, paddingTop: 32 },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: 28,
    lineHeight: 34,
    marginTop: 20,
    textAlign: 'center',
  },
  subtitle: { color: colors.onColor, fontSize: 17, lineHeight: 24, marginTop: 8, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 28 },
})
