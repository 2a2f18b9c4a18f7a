import { useEffect, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { getEmailConfirmationErrorText, requestEmailConfirmation } from '@/account/flow/request-email-confirmation'
import { BaseButton } from '@/components/base-button/base-button'
import { Text } from '@/components/text/text'
import { isEmailValid } from '@/core/utilities/credentials-rules'
import { useCurrentUserId, useKeyboard } from '@/hooks'
import { AccountRoutes } from '@/navigation/routes'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyBold, colors, palette } from '@/resources/theme'
import { EmailField } from './email-field'

const reasons = [
  strings['email-verification-subtitle-1'],
  strings['email-verification-subtitle-2'],
  strings['email-verification-subtitle-3'],
]

/** Explains why to confirm an e-mail address, and requests the confirmation mail. */
export const VerifyEmailScreen = () => {
  const navigation = useStackNavigation<'VerifyEmail'>()
  const userId = useCurrentUserId()
  const page = useRef<ScrollViewInstance>(null)
  const keyboard = useKeyboard()
  const hasKeyboard = keyboard > 0
  const [email, setEmail] = useState('')
  const [error, setError] = useState('')
  const [isBusy, setIsBusy] = useState(false)
  const isSending = useRef(false) // a ref, because the state `isBusy` changes too late to ignore a double press

  useEffect(() => {
    if (hasKeyboard) page.current?.scrollToEnd()
  }, [hasKeyboard])

  const send = async () => {
    if (isSending.current || !isEmailValid(email)) return
    isSending.current = true
    setIsBusy(true)
    try {
      await requestEmailConfirmation(userId, email)
      if (navigation.isFocused()) navigation.navigate(AccountRoutes.CheckEmailVerification, { email })
    } catch (reason) {
      setError(getEmailConfirmationErrorText(reason))
    }
    isSending.current = false
    setIsBusy(false)
  }

  return (
    <ScrollView
      ref={page}
      style={styles.screen}
      contentContainerStyle={[styles.content, { paddingBottom: bottomInset + 15 + keyboard }]}
      keyboardShouldPersistTaps="handled"
    >
      <Text role="heading" style={styles.title}>
        {strings['email-verification-title']}
      </Text>
      <View style={styles.reasons}>
        {reasons.map((reason, index) => (
          <View key={reason} style={styles.reason}>
            <Text style={styles.number}>{index + 1}</Text>
            <Text style={styles.text}>{reason}</Text>
          </View>
        ))}
      </View>
      <EmailField
        value={email}
        error={error}
        onChangeText={(typed) => {
          setError('')
          setEmail(typed)
        }}
        onSubmit={send}
      />
      <BaseButton
        title={strings['email-verification-button-title']}
        disabled={!isEmailValid(email)}
        busy={isBusy}
        onPress={send}
        style={[styles.button, !isEmailValid(email) && styles.disabled]}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 20, paddingTop: 12 },
  title: { fontFamily: brandFontFamilyBold, fontSize: 28, lineHeight: 34 },
  reasons: { gap: 20, marginVertical: 28 },
  reason: { alignItems: 'center', flexDirection: 'row', gap: 18 },
  number: {
    color: palette.electricViolet,
    fontFamily: brandFontFamilyBold,
    fontSize: 40,
    lineHeight: 44,
    textAlign: 'center',
    width: 28,
  },
  text: { flexShrink: 1, fontSize: 17, lineHeight: 23 },
  button: { backgroundColor: palette.electricViolet, borderRadius: 28, height: 56 },
  disabled: { backgroundColor: colors.disabled },
})
