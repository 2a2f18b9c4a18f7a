import {
  type ColorValue,
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { colors, palette, scaleSizeByHeight } from '@/resources/theme'

export interface TextAnswerStyles {
  multiSelection?: boolean
  selectedColor?: ColorValue
  itemStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

interface CheckboxItemTransparentProps extends TextAnswerStyles {
  text: string
  textColor?: ColorValue
  isActive: boolean
  onPress: () => void
  testID?: string
}

/**
 * An answer without a picture. The chosen answer has another background. If the user can choose several answers, the
 * chosen ones have a tick instead.
 */
export const CheckboxItemTransparent = (props: CheckboxItemTransparentProps) => {
  const { text, textColor = colors.onColor, isActive, onPress, testID } = props
  const { multiSelection = false, selectedColor, itemStyle, textStyle } = props
  const isLight = isActive && !multiSelection && selectedColor === undefined
  const ground = [
    styles.item,
    itemStyle,
    isLight && styles.active,
    isActive && selectedColor !== undefined && { backgroundColor: selectedColor },
  ]

  return (
    <Pressable
      role={multiSelection ? 'checkbox' : 'button'}
      aria-checked={multiSelection ? isActive : undefined}
      testID={testID}
      onPress={onPress}
      onKeyDown={multiSelection ? createKeyHandler(' ', onPress) : undefined}
      style={({ pressed }) => [ground, pressed && styles.pressed]}
    >
      {multiSelection && (
        <View style={styles.box}>{isActive && <Image source={images.checkIcon} style={styles.tick} />}</View>
      )}
      <Text style={[styles.text, { color: isLight ? colors.text : textColor }, textStyle]}>{text}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  item: {
    alignItems: 'center',
    backgroundColor: palette.black3,
    borderRadius: 18,
    flexDirection: 'row',
    flexGrow: 1,
    gap: 14,
    minHeight: scaleSizeByHeight(60),
    paddingHorizontal: 18,
    paddingVertical: 12,
  },
  active: { backgroundColor: palette.white8 },
  pressed: { transform: [{ scale: 0.98 }] },
  box: {
    alignItems: 'center',
    backgroundColor: palette.white2,
    borderRadius: 7,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  tick: { height: 18, width: 18 },
  text: { flexShrink: 1, fontSize: 18, lineHeight: 23 },
})
