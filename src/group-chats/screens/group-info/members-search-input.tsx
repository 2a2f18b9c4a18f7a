import { useEffect, useRef } from 'react'
import { ActivityIndicator, StyleSheet, TextInput, View } from 'react-native'
import { strings } from '@/resources/strings'
import { brandFontFamily, colors, palette, scaleSize } from '@/resources/theme'

const LONGEST_NAME = 30
const PAUSE = 300

interface MembersSearchInputProps {
  /** Called with the text when the user pauses typing. */
  onInputChange: (text: string) => void
  isSearching: boolean
}

export const MembersSearchInput = ({ onInputChange, isSearching }: MembersSearchInputProps) => {
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(pause.current), [])

  const changeText = (text: string) => {
    clearTimeout(pause.current)
    pause.current = setTimeout(() => onInputChange(text.trim()), PAUSE)
  }

  return (
    <View style={styles.row}>
      <TextInput
        onChangeText={changeText}
        maxLength={LONGEST_NAME}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        placeholder={strings['type-here']}
        placeholderTextColor={palette.fog}
        returnKeyType="search"
        aria-label={strings['search-members']}
        style={styles.field}
      />
      {isSearching && <ActivityIndicator size="small" color={colors.onColor} style={styles.spinner} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center', marginHorizontal: scaleSize(16) },
  field: {
    backgroundColor: palette.black2,
    borderRadius: scaleSize(22),
    color: colors.onColor,
    fontFamily: brandFontFamily,
    fontSize: scaleSize(16),
    height: scaleSize(44),
    outlineColor: colors.onColor,
    paddingLeft: scaleSize(18),
    paddingRight: scaleSize(48),
    paddingVertical: 0,
  },
  spinner: { position: 'absolute', right: scaleSize(16) },
})
