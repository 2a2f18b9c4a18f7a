import { useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { Navigator } from '@/navigation/navigator'
import { type ActionSheetRequest, actionSheetRequests } from '@/platform/dialogs/action-sheet'
import type { AlertButton } from '@/platform/dialogs/alert'
import { brandFontFamilySemibold, colors, scaleSize } from '@/resources/theme'
import { ReportModalItem } from './report-modal-item'
import { Sheet, type SheetMethods } from './sheet'

const noQuestion: ActionSheetRequest = { title: '', buttons: [] }

/** Shows the questions that `showActionSheet` asks. Rendered only once, at the root of the application. */
export const ActionSheet = () => {
  const sheet = useRef<SheetMethods>(null)
  const answer = useRef<AlertButton>(undefined)
  const [{ title, message, buttons }, setQuestion] = useState(noQuestion)

  useEffect(() => {
    const following = actionSheetRequests.subscribe((question) => {
      answer.current = question.buttons.find(({ style }) => style === 'cancel')
      setQuestion(question)
      sheet.current?.present()
    })
    // Closes the sheet when another screen gets the focus.
    following.add(Navigator.screenChanged$.subscribe(() => sheet.current?.dismiss()))
    return () => following.unsubscribe()
  }, [])

  const choose = (button: AlertButton) => {
    answer.current = button
    sheet.current?.dismiss()
  }

  return (
    <Sheet ref={sheet} label={title} onDismiss={() => answer.current?.onPress?.()}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {message && <Text style={styles.message}>{message}</Text>}
      {buttons.map((button) => (
        <ReportModalItem
          key={button.text}
          title={button.text}
          warning={button.style === 'destructive'}
          onPress={() => choose(button)}
        />
      ))}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  title: {
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(16),
    paddingBottom: 8,
    paddingTop: 6,
    textAlign: 'center',
  },
  message: { color: colors.secondaryText, fontSize: 14, lineHeight: 20, paddingBottom: 8, textAlign: 'center' },
})
