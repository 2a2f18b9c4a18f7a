import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, TextInput, View } from 'react-native'
import { Text } from '@/components/text/text'
import { colors } from '@/resources/theme'
import { hostFieldStyle } from './host-field-style'

interface HostFieldProps {
  placeholder: string
  value: string
  hosts: string[]
  isOpen: boolean
  onOpen: () => void
  onClose: () => void
  /** Called with the chosen host. This can be a new host that isn't in `hosts`. */
  onChoose: (host: string) => void
}

/** A field to choose a host. While open, it shows a search field and a list. The user can also add a new host. */
export const HostField = ({ placeholder, value, hosts, isOpen, onOpen, onClose, onChoose }: HostFieldProps) => {
  const [search, setSearch] = useState('')
  const typed = search.trim()
  const found = hosts.filter((host) => host.includes(typed))
  const choices = typed && !hosts.includes(typed) ? [...found, typed] : found

  const toggle = () => {
    setSearch('')
    if (isOpen) onClose()
    else onOpen()
  }
  const choose = (host: string) => {
    onChoose(host)
    onClose()
  }

  return (
    <View style={isOpen && styles.inFront}>
      {isOpen ? (
        <TextInput
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          aria-label={placeholder}
          placeholder={value || placeholder}
          placeholderTextColor={colors.placeholder}
          value={search}
          onChangeText={setSearch}
          onSubmitEditing={() => (typed ? choose(typed) : toggle())}
          style={hostFieldStyle}
        />
      ) : (
        <Pressable
          role="combobox"
          aria-expanded={false}
          aria-label={placeholder}
          style={styles.closed}
          onPress={toggle}
        >
          <Text numberOfLines={1} style={value ? styles.value : styles.placeholder}>
            {value || placeholder}
          </Text>
        </Pressable>
      )}
      {isOpen && (
        <ScrollView style={styles.list} keyboardShouldPersistTaps="handled">
          {choices.map((host) => (
            <Pressable key={host} role="option" style={styles.choice} onPress={() => choose(host)}>
              <Text numberOfLines={1} style={styles.value}>
                {hosts.includes(host) ? host : `Add ${host}`}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  inFront: { zIndex: 1 },
  closed: { ...hostFieldStyle, justifyContent: 'center' },
  value: { fontSize: 15 },
  placeholder: { color: colors.placeholder, fontSize: 15 },
  list: {
    backgroundColor: colors.background,
    borderColor: colors.separator,
    borderRadius: 10,
    borderWidth: 1,
    left: 0,
    maxHeight: 126,
    position: 'absolute',
    right: 0,
    top: 48,
  },
  choice: { height: 42, justifyContent: 'center', paddingHorizontal: 14 },
})
