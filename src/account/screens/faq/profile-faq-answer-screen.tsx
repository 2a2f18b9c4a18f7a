import { ScrollView, StyleSheet, View } from 'react-native'
import { ProfileSettingsHeader } from '@/account/components/profile-settings-header'
import { SETTINGS_PADDING } from '@/account/components/settings-padding'
import { TotemIfSpaceAllows } from '@/account/components/totem-if-space-allows'
import { useFaqAnswer } from '@/account/flow/faq/use-faq-answer'
import { useFaqNavigation } from '@/account/flow/faq/use-faq-navigation'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { UserTagType } from '@/core/enums'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { useParams } from '@/navigation/use-params'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { bottomInset, colors, palette } from '@/resources/theme'
import { FaqPlaceholder } from './faq-placeholder'

/** Shows an answer of the FAQ. Some answers have a button for the screen that they explain. */
export const ProfileFAQAnswerScreen = () => {
  const { pageId } = useParams<'FAQAnswer'>()
  const { page, hasFailed, fetchAgain } = useFaqAnswer(pageId)
  const { navigationMap } = useFaqNavigation()
  const tags = useStream(context.currentUser.selectors.tags$)
  if (!page) return <FaqPlaceholder hasFailed={hasFailed} onRetry={fetchAgain} />

  const { title, text, action } = page
  const isDone = action?.uri === '/verifyacc' && tags?.includes(UserTagType.EmailConfirmed)
  const open = () => {
    const destination = navigationMap[action?.uri ?? '']
    if (destination) Navigator.navigate(...destination)
  }

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <ProfileSettingsHeader title={title} />
        <Text style={styles.text}>{text}</Text>
        <TotemIfSpaceAllows />
      </ScrollView>
      {action?.text && !isDone ? (
        <View style={styles.foot}>
          <VerticalGradient colors={fade} style={styles.fade} />
          <Button title={action.text} onPress={open} />
        </View>
      ) : null}
    </View>
  )
}

const fade = [`${palette.white}00`, palette.white] as const

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, paddingBottom: bottomInset + 24 },
  content: { flexGrow: 1, paddingBottom: 24 },
  text: { fontSize: 17, lineHeight: 25, marginTop: 20, paddingHorizontal: SETTINGS_PADDING },
  foot: { paddingHorizontal: SETTINGS_PADDING },
  fade: { bottom: '100%', height: 24, left: 0, pointerEvents: 'none', position: 'absolute', right: 0 },
})
