import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { useDisabledBackButton, useStream } from '@/hooks'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  brandFontFamilyBold,
  brandFontFamilySemibold,
  colors,
  hitSlop,
  palette,
  paragraphStyle,
  smallCapitalsStyle,
  topInset,
} from '@/resources/theme'
import type { Decoration } from '../../components/decorations'
import { usePreloadPronouns } from '../../components/use-preload-pronouns'
import { useCompleteQuizStep } from '../../components/use-quiz-step'

/** Welcomes users whose accounts have no totem yet, such as users of the previous application. */
export const WelcomeAppScreen = () => {
  useDisabledBackButton()
  usePreloadPronouns()
  const endStep = useCompleteQuizStep()
  const name = useStream(context.currentUser.selectors.name$)

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        {decorations.map(([source, place]) => (
          <Image key={JSON.stringify(place)} aria-hidden source={source} style={[styles.picture, place]} />
        ))}
        <View role="heading">
          {name ? <Text style={styles.title}>{name},</Text> : null}
          <Text style={styles.title}>{strings['welcome-app-title']}</Text>
        </View>
        <Text style={styles.subtitle}>{strings['welcome-app-subtitle']}</Text>
        <Text style={styles.heading}>{strings['welcome-app-description-title']}</Text>
        <Text style={styles.letter}>{strings['welcome-app-description-full']} </Text>
        <Pressable role="button" hitSlop={hitSlop} style={styles.link} onPress={() => endStep()}>
          <Text style={styles.linkText}>{strings['tap-to-continue']}</Text>
        </Pressable>
      </ScrollView>
    </View>
  )
}

/** The pictures scroll with the text, so that the text doesn't move over them. */
const decorations: Decoration[] = [
  [images.pinkX, { right: 28, top: topInset + 36 }],
  [images.whiteRing, { right: 110, top: topInset + 24 }],
  [images.hands, { bottom: -18, right: -20 }],
  [images.blueX, { bottom: 120, right: 30 }],
]

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.electricViolet, flex: 1 },
  page: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingBottom: bottomInset + 40,
    paddingHorizontal: 28,
    paddingTop: topInset + 90,
  },
  picture: { position: 'absolute' },
  title: { ...smallCapitalsStyle(36), color: colors.onColor, fontFamily: brandFontFamilyBold, lineHeight: 40 },
  subtitle: {
    ...paragraphStyle,
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    marginTop: 8,
  },
  heading: {
    ...smallCapitalsStyle(24),
    color: palette.lemon,
    fontFamily: brandFontFamilyBold,
    lineHeight: 28,
    marginTop: 28,
  },
  letter: { ...paragraphStyle, color: colors.onColor, marginTop: 12 },
  link: { alignSelf: 'flex-start', marginTop: 28, paddingVertical: 10 },
  linkText: {
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    fontSize: 18,
    textDecorationLine: 'underline',
  },
})
