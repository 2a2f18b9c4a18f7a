import { StackActions, useRoute } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { Confetti, JumpInAnimation } from '@/components/celebration/celebration'
import { ExpandableText } from '@/components/read-more/expandable-text'
import { Text } from '@/components/text/text'
import { TotemPicture, totemPictureSize } from '@/components/totem-picture/totem-picture'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { context } from '@/context'
import { useDisabledBackButton, useTotem } from '@/hooks'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import type { QuizStepNavigation } from '@/navigation/route-params'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { formatString, strings } from '@/resources/strings'
import {
  brandFontFamily,
  brandFontFamilyBold,
  brandFontFamilyHeavy,
  brandFontFamilyMedium,
  palette,
  topInset,
} from '@/resources/theme'
import { nextButtonSpace, questionMarginBottom } from '../../components/quiz-layout'
import { QuizResultNextButton } from '../../components/quiz-result-next-button'
import { isScreenInStack } from '../../components/use-quiz-step'
import { showRestartQuizModal } from '../../flow/show-restart-quiz-modal'
import { orangeLevelTheme, purpleLevelTheme } from './level-themes'
import { PerfectMatch } from './perfect-match'
import { TotemCharacteristics } from './totem-characteristics'
import { useQuizResult } from './use-quiz-result'

/** In ms. After its picture has loaded, the totem waits this long, until the screen has slid in. */
const ENTRANCE = 450

export const QuizResults = () => {
  useDisabledBackButton()
  const navigation = useStackNavigation()
  const { key, name: route } = useRoute()
  const params = useParams<'QuizResults'>()
  const { level, totem, isPurple } = useQuizResult()
  const match = useTotem(totem.preferredTotemId)
  const [hasCome, setHasCome] = useState(false)
  const { ground, ink, accent, emblem, subtitle } = isPurple ? purpleLevelTheme : orangeLevelTheme

  const goOn = async () => {
    context.auth.actions.resetError()
    const replace: QuizStepNavigation['replace'] = (next, its) => {
      // The user may have restarted the quiz while the result was being saved. The next screen then doesn't open.
      if (isScreenInStack(navigation, key)) navigation.dispatch(StackActions.replace(next, its))
    }
    return (await params.onComplete?.({ replace }, route)) ?? false
  }
  const openRestartQuizModal = () => {
    if (navigation.isFocused()) PopupProvider.showPopup(showRestartQuizModal())
  }

  return (
    <View style={[styles.screen, { backgroundColor: ground }]}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Image aria-hidden source={emblem} style={styles.emblem} />
        <Text role="heading" style={[styles.title, { color: ink }]}>
          {level && formatString(strings['you-are-on'], strings[level])}
        </Text>
        <Text style={[styles.subtitle, { color: ink }]}>{subtitle}</Text>
        <View style={[styles.separator, { backgroundColor: accent }]} />

        <View style={styles.meeting}>
          <Text style={[styles.label, { color: ink }]}>{strings['your-totem']}</Text>
          <Text style={[styles.name, { color: ink }]}>{totem.name}</Text>
          <JumpInAnimation hasCome={hasCome}>
            <TotemPicture
              image={totem.image}
              name={totem.name}
              onLoadEnd={() => setTimeout(setHasCome, ENTRANCE, true)}
            />
          </JumpInAnimation>
        </View>

        <Text role="heading" style={[styles.heading, { color: ink }]}>
          {totem.name}
        </Text>
        <ExpandableText
          text={totem.description ?? ''}
          lines={7}
          moreTitle={strings['read-more']}
          lessTitle={strings['read-less']}
          style={{ ...styles.description, color: ink }}
        />
        <View style={styles.characteristics}>
          <TotemCharacteristics characteristics={totem.characteristics} isPurple={isPurple} />
        </View>
        <PressableInScrollView
          role="button"
          hitSlop={resetQuizTextHitSlop}
          style={styles.restart}
          onPress={openRestartQuizModal}
        >
          <Text style={[styles.restartText, { color: ink }]}>{strings['start-quiz-again']}</Text>
        </PressableInScrollView>
        <PerfectMatch name={match.name} image={match.image} badgeColor={ground} color={ink} />
      </ScrollView>

      <LinearGradient colors={[`${ground}00`, ground]} locations={[0, 0.4]} style={styles.footer}>
        <View style={styles.buttonRim} />
        <QuizResultNextButton onNextPress={goOn} />
      </LinearGradient>
      {hasCome && <Confetti />}
    </View>
  )
}

const resetQuizTextHitSlop = { top: 10, right: 16, bottom: 10, left: 10 }

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: nextButtonSpace + 24, paddingHorizontal: 20, paddingTop: topInset + 32 },
  title: { fontFamily: brandFontFamilyHeavy, fontSize: 36, lineHeight: 42 },
  subtitle: { fontFamily: brandFontFamilyMedium, fontSize: 16, lineHeight: 20, marginTop: 2 },
  separator: { borderRadius: 2.5, height: 5, marginTop: 14, width: '60%' },
  emblem: { position: 'absolute', right: -10, top: topInset + 24, transform: [{ rotate: '-25deg' }] },
  meeting: { alignItems: 'center', marginTop: 28 },
  label: { fontFamily: brandFontFamilyMedium, fontSize: 18, lineHeight: 22 },
  name: {
    fontFamily: brandFontFamilyHeavy,
    fontSize: 46,
    lineHeight: 52,
    marginBottom: 0.15 * totemPictureSize,
  },
  heading: { fontFamily: brandFontFamilyBold, fontSize: 24, lineHeight: 30, marginTop: 36 },
  description: { fontFamily: brandFontFamily, fontSize: 17, lineHeight: 24 },
  characteristics: { marginTop: 28 },
  restart: { alignSelf: 'center', marginBottom: 44, marginTop: 12 },
  restartText: { fontSize: 16, textDecorationLine: 'underline' },
  // The white rim that separates the next button from the background.
  buttonRim: {
    backgroundColor: palette.white,
    borderRadius: 31,
    bottom: questionMarginBottom - 3,
    height: 62,
    left: 17,
    position: 'absolute',
    right: 17,
  },
  footer: {
    bottom: 0,
    height: nextButtonSpace + 24,
    left: 0,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 0,
  },
})
