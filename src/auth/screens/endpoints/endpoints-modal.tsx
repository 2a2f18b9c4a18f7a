import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { loadHostLists, storeHostLists } from '@/auth/flow/host-lists'
import {
  configurableServices,
  getCurrentHosts,
  getNotificationReminderInterval,
  resetHosts,
  setHosts,
} from '@/auth/flow/switch-hosts'
import { BaseButton } from '@/components/base-button/base-button'
import { SheetScreen } from '@/components/sheet/sheet-screen'
import { colors } from '@/resources/theme'
import { HostField } from './host-field'
import { hostFieldStyle } from './host-field-style'

const timeDiffLabel = 'Notifications screen time diff in ms'

/** Lets developers change the servers that the application uses. */
export const EndpointsModal = () => {
  const { goBack } = useNavigation()
  const [lists, setLists] = useState(loadHostLists)
  const [chosen, setChosen] = useState(getCurrentHosts)
  const [timeDiff, setTimeDiff] = useState(getNotificationReminderInterval)
  const [openKind, setOpenKind] = useState<number>()

  useEffect(() => storeHostLists(lists), [lists])

  const choose = (kind: number, host: string) => {
    setChosen(chosen.map((held, place) => (place === kind ? host : held)))
    if (lists[kind]?.includes(host)) return
    setLists(lists.map((hosts, place) => (place === kind ? [...hosts, host] : hosts)))
  }
  /** Closes this sheet before the hosts change, because a new API host unmounts all screens. */
  const closeAnd = (change: () => Promise<void>) => () => {
    goBack()
    void change()
  }

  return (
    <SheetScreen label="Endpoints" style={styles.sheet}>
      {configurableServices.map(({ placeholder }, kind) => (
        <HostField
          key={placeholder}
          placeholder={placeholder}
          value={chosen[kind] ?? ''}
          hosts={lists[kind] ?? []}
          isOpen={openKind === kind}
          onOpen={() => setOpenKind(kind)}
          onClose={() => setOpenKind(undefined)}
          onChoose={(host) => choose(kind, host)}
        />
      ))}
      <TextInput
        aria-label={timeDiffLabel}
        placeholder={timeDiffLabel}
        placeholderTextColor={colors.placeholder}
        inputMode="numeric"
        value={timeDiff}
        onChangeText={setTimeDiff}
        style={hostFieldStyle}
      />
      <View style={styles.buttons}>
        <BaseButton title="Reset" style={[styles.button, styles.reset]} onPress={closeAnd(resetHosts)} />
        <BaseButton title="Set" style={styles.button} onPress={closeAnd(() => setHosts(chosen, timeDiff))} />
      </View>
    </SheetScreen>
  )
}

const styles = StyleSheet.create({
  sheet: { gap: 8 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
  button: { flex: 1 },
  reset: { backgroundColor: colors.brandGround },
})
