import { StyleSheet, TextInput, View } from 'react-native'
import { useTextEditor } from '@/account/components/text-editor/use-text-editor'
import { infoTextHeight, ValidationError } from '@/account/components/text-editor/validation-error'
import { useSaveButton } from '@/account/components/use-save-button'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { checkIfTextContainsStopwords } from '@/core/utilities/stop-words'
import { useKeyboard, useStopwords, useStream } from '@/hooks'
import { cursorAtEndProps, growingFieldStyle } from '@/platform/views/message-field'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamily, colors, palette } from '@/resources/theme'

const LONGEST_ABOUT = 500

const save = (about: string) => context.currentUser.actions.updateUser({ user: { about } })

export const EditAboutScreen = () => {
  const stored = useStream(context.currentUser.selectors.about$) ?? ''
  const stopwords = useStopwords()
  const keyboard = useKeyboard()

  const errorOf = (text: string) =>
    checkIfTextContainsStopwords(text, stopwords) ? strings['guidelines-validation-error'] : undefined
  const { text, error, onChangeText, onSave } = useTextEditor({ stored, errorOf, save })
  useSaveButton(onSave, text.trim() === '' || text.trim() === stored)
  const covered = bottomInset + keyboard + (error === '' ? 0 : infoTextHeight)

  return (
    <View style={styles.screen}>
      <View style={[styles.content, { marginBottom: covered }]}>
        <TextInput
          {...cursorAtEndProps}
          autoFocus
          multiline
          allowFontScaling={false}
          aria-label={strings['about-me']}
          maxLength={LONGEST_ABOUT}
          placeholder={strings['about-me-placeholder']}
          placeholderTextColor={colors.placeholder}
          selectionColor={palette.electricViolet}
          value={text}
          onChangeText={onChangeText}
          style={[styles.text, growingFieldStyle]}
        />
        <Text style={[styles.counter, text.length === LONGEST_ABOUT && styles.full]}>
          {`${text.length} / ${LONGEST_ABOUT}`}
        </Text>
      </View>
      <ValidationError errorText={error} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1 },
  content: { flex: 1, padding: 20 },
  text: {
    backgroundColor: colors.surface,
    borderRadius: 20,
    color: colors.text,
    flexShrink: 1,
    fontFamily: brandFontFamily,
    fontSize: 17,
    lineHeight: 24,
    minHeight: 128,
    padding: 16,
    paddingTop: 16,
    textAlignVertical: 'top',
  },
  counter: { color: palette.navy, fontSize: 14, marginTop: 8, textAlign: 'right' },
  full: { color: colors.warning },
})
