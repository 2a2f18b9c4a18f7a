import { StyleSheet, TextInput, View } from 'react-native'
import { useTextEditor } from '@/account/components/text-editor/use-text-editor'
import { infoTextHeight, ValidationError } from '@/account/components/text-editor/validation-error'
import { useSaveButton } from '@/account/components/use-save-button'
import { getFittingFontSize } from '@/components/text/fitting-text'
import { context } from '@/context'
import { checkIfTextContainsStopwords } from '@/core/utilities/stop-words'
import { useKeyboard, useStopwords, useStream } from '@/hooks'
import { cursorAtEndProps, growingFieldStyle } from '@/platform/views/message-field'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyBold, colors, deviceWidth, palette, scaleSize } from '@/resources/theme'

const SHORTEST_NAME = 3
const LONGEST_NAME = 20

const save = (text: string) => context.currentUser.actions.updateUser({ user: { name: text.replaceAll('\n', ' ') } })

/** Edits the user's name. Long names get a smaller font. */
export const EditNameScreen = () => {
  const stored = useStream(context.currentUser.selectors.name$) ?? ''
  const stopwords = useStopwords()
  const keyboard = useKeyboard()

  const errorOf = (text: string) => {
    if (text.trim().length < SHORTEST_NAME) return strings['short-text-validation-error']
    if (checkIfTextContainsStopwords(text, stopwords)) return strings['guidelines-validation-error']
  }
  const { text, error, onChangeText, onSave } = useTextEditor({ stored, errorOf, save })
  useSaveButton(onSave, text === '' || text.trim() === stored)

  return (
    <View style={styles.screen}>
      <View style={[styles.field, { marginBottom: bottomInset + keyboard + infoTextHeight }]}>
        <TextInput
          {...cursorAtEndProps}
          autoFocus
          multiline
          autoCorrect={false}
          allowFontScaling={false}
          aria-label={strings['my-name']}
          maxLength={LONGEST_NAME}
          placeholder={strings['quiz-name-question']}
          placeholderTextColor={colors.placeholder}
          selectionColor={palette.electricViolet}
          value={text}
          onChangeText={onChangeText}
          style={[
            styles.text,
            growingFieldStyle,
            { fontSize: getFittingFontSize(text || strings['quiz-name-question'], largest, room) },
          ]}
        />
      </View>
      <ValidationError errorText={error} />
    </View>
  )
}

const largest = scaleSize(46)
const margin = scaleSize(20)
const room = deviceWidth - 2 * margin

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1 },
  field: { flex: 1, justifyContent: 'center', paddingHorizontal: margin },
  text: {
    color: palette.electricViolet,
    fontFamily: brandFontFamilyBold,
    padding: 0,
    textAlign: 'center',
    width: '100%',
  },
})
