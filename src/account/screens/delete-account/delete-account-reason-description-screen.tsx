import { useEffect, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, TextInput, View } from 'react-native'
import { LinkLikeButton } from '@/account/components/link-like-button'
import { ProfileSettingsHeader } from '@/account/components/profile-settings-header'
import { SETTINGS_PADDING } from '@/account/components/settings-padding'
import { TotemIfSpaceAllows } from '@/account/components/totem-if-space-allows'
import { Button } from '@/components/button/button'
import { SpokenText } from '@/components/text/spoken-text'
import { EarlyPressGuard } from '@/components/touch/early-press-guard'
import { ActionScreen } from '@/core/enums'
import { useKeyboard } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamily, colors } from '@/resources/theme'
import { deletionReasonPages } from './deletion-reason-pages'
import { useAccountDeletion } from './use-account-deletion'

const hide = () =>
  Navigator.navigate(AccountRoutes.AccountActionDescription, { actionScreen: ActionScreen.HideAccount })

const askFirst = (deleteAccount: () => void) =>
  showAlert(strings['description-account-deletion'], strings['description-account-deletion-content'], [
    { text: strings.delete, style: 'destructive', onPress: deleteAccount },
    { text: strings.cancel, style: 'cancel' },
  ])

/** Answers the reason for which the user wants to delete the account. The user can then delete it with a button. */
export const DeleteAccountReasonDescriptionScreen = () => {
  const { screen, reason } = useParams<'DeleteAccountReasonDescription'>()
  const { title, text, placeholder, offersHiding, hasWarned } = deletionReasonPages[screen]
  const { isBusy, hasFailed, deleteAccount } = useAccountDeletion(reason)
  const [comment, setComment] = useState('')
  const page = useRef<ScrollViewInstance>(null)
  const keyboard = useKeyboard()
  const hasKeyboard = keyboard > 0

  useEffect(() => {
    if (hasKeyboard || hasFailed) page.current?.scrollToEnd()
  }, [hasKeyboard, hasFailed])

  const leave = () => {
    if (hasWarned) deleteAccount(comment)
    else askFirst(() => deleteAccount(comment))
  }

  return (
    <ScrollView
      ref={page}
      keyboardShouldPersistTaps="handled"
      style={styles.screen}
      contentContainerStyle={[styles.content, { paddingBottom: bottomInset + 24 + keyboard }]}
    >
      <ProfileSettingsHeader title={title} subtitle={text} headerContainerStyle={styles.header} />
      {placeholder ? (
        <TextInput
          multiline
          allowFontScaling={false}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.placeholder}
          value={comment}
          onChangeText={setComment}
          style={styles.comment}
        />
      ) : (
        <TotemIfSpaceAllows isSad />
      )}
      <View style={styles.foot}>
        {hasFailed && <SpokenText style={styles.error}>{strings['try-again']}</SpokenText>}
        {offersHiding ? (
          <>
            <Button title={strings['description-hide-account']} disabled={isBusy} onPress={hide} />
            <EarlyPressGuard>
              <LinkLikeButton title={strings['profile-settings-delete-my-account']} busy={isBusy} onPress={leave} />
            </EarlyPressGuard>
          </>
        ) : (
          <Button title={strings['description-confirm-and-delete']} busy={isBusy} onPress={leave} />
        )}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { flexGrow: 1, paddingHorizontal: SETTINGS_PADDING },
  header: { paddingHorizontal: 0 },
  comment: {
    backgroundColor: colors.surface,
    borderRadius: 10,
    color: colors.text,
    fontFamily: brandFontFamily,
    fontSize: 16,
    height: 140,
    lineHeight: 22,
    marginTop: 24,
    outlineColor: colors.activeTab,
    padding: 12,
    textAlignVertical: 'top',
  },
  foot: { paddingTop: 24 },
  error: { color: colors.warning, fontSize: 14, lineHeight: 19, marginBottom: 12, textAlign: 'center' },
})
