import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, TextInput, View, type ViewInstance } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Popover } from '@/components/layers/popover'
import { ReportModalItem } from '@/components/sheet/report-modal-item'
import { Sheet, type SheetMethods } from '@/components/sheet/sheet'
import { Text } from '@/components/text/text'
import { showActionSheet } from '@/platform/dialogs/action-sheet'
import { showAlert } from '@/platform/dialogs/alert'
import { colors } from '@/resources/theme'
import { DesignOverviewSection } from './design-overview-section'

const people = Array.from({ length: 40 }, (_, index) => `Row ${index + 1}`)

const askWhatToDo = (tell: (choice: string) => void) => () =>
  showActionSheet('Report this message', 'Nobody learns who reported it.', [
    { text: 'Spam', style: 'destructive', onPress: () => tell('Spam') },
    { text: 'Something else', onPress: () => tell('Something else') },
    { text: 'Cancel', style: 'cancel', onPress: () => tell('Cancelled') },
  ])

/** Examples of sheets, dialogs and popovers. */
export const SheetsPage = () => {
  const rows = useRef<SheetMethods>(null)
  const list = useRef<SheetMethods>(null)
  const hint = useRef<ViewInstance>(null)
  const [hasHint, setHasHint] = useState(false)
  const [answer, tell] = useState('Nothing chosen')
  const confirm = () =>
    showAlert('Block Ann?', 'You will not receive messages from her.', [{ text: 'Cancel', style: 'cancel' }])

  return (
    <>
      <DesignOverviewSection title="Sheets">
        <BaseButton title="Rows" onPress={() => rows.current?.present()} />
        <BaseButton title="A list and a field" onPress={() => list.current?.present()} />
        <BaseButton title="A question" onPress={askWhatToDo(tell)} />
        <Text>{answer}</Text>
      </DesignOverviewSection>
      <DesignOverviewSection title="Beside a button">
        <View ref={hint}>
          <BaseButton title="Hint" onPress={() => setHasHint(true)} style={styles.small} />
        </View>
      </DesignOverviewSection>
      <Sheet ref={rows} label="Ann" onDismiss={() => tell('Rows closed')}>
        <ReportModalItem title="Report..." warning onPress={() => rows.current?.dismiss()} />
        <ReportModalItem title="Block Ann" warning onPress={confirm} />
        <ReportModalItem title="Copy Profile URL" onPress={() => rows.current?.dismiss()} />
      </Sheet>
      <Sheet ref={list} label="Rows" style={styles.list}>
        <TextInput aria-label="Search" placeholder="Search" style={styles.field} />
        <ScrollView>
          {people.map((name) => (
            <Text key={name} style={styles.row}>
              {name}
            </Text>
          ))}
        </ScrollView>
      </Sheet>
      {hasHint && (
        <Popover label="Hint" anchor={hint} onClose={() => setHasHint(false)}>
          <Text>You can equip only 3 badges</Text>
        </Popover>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  small: { paddingHorizontal: 24, width: 'auto' },
  list: { height: 420 },
  field: {
    backgroundColor: colors.surface,
    borderRadius: 10,
    flexShrink: 0,
    height: 44,
    marginBottom: 8,
    paddingHorizontal: 12,
  },
  row: { fontSize: 16, paddingVertical: 12 },
})
