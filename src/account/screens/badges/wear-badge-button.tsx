import { useRef, useState } from 'react'
import { Pressable, StyleSheet, type ViewInstance } from 'react-native'
import { Popover } from '@/components/layers/popover'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, brandFontFamilySemibold, colors, palette } from '@/resources/theme'

interface WearBadgeButtonProps {
  name: string
  isWorn: boolean
  /** Whether no position is free for this badge. A press then only shows a hint. */
  isFull: boolean
  disabled?: boolean
  onPress: () => void
}

/** A button that puts a badge on the user's profile, or takes it off. */
export const WearBadgeButton = ({ name, isWorn, isFull, disabled = false, onPress }: WearBadgeButtonProps) => {
  const button = useRef<ViewInstance>(null)
  const [isHintShown, setIsHintShown] = useState(false)
  const title = isWorn ? strings['take-off'] : strings.equip

  return (
    <>
      <Pressable
        ref={button}
        role="button"
        aria-label={`${title}: ${name}`}
        aria-disabled={disabled}
        disabled={disabled}
        hitSlop={6}
        onPress={isFull ? () => setIsHintShown(true) : onPress}
        style={({ pressed }) => [
          styles.button,
          isWorn && styles.takeOff,
          pressed && styles.pressed,
          disabled && styles.disabled,
        ]}
      >
        <Text style={styles.title}>{title}</Text>
      </Pressable>
      {isHintShown && (
        <Popover label={strings['choose-badges']} anchor={button} onClose={() => setIsHintShown(false)}>
          <Text style={styles.hint}>
            {`${strings['equip-popover']} `}
            <Text style={styles.count}>{strings['equip-popover-badges']}</Text>
          </Text>
        </Popover>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: palette.lightGreen,
    borderRadius: 16,
    height: 32,
    justifyContent: 'center',
    width: 78,
  },
  takeOff: { backgroundColor: palette.orange },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.35 },
  title: { color: colors.text, fontFamily: brandFontFamilySemibold, fontSize: 15 },
  hint: { fontSize: 15, lineHeight: 20, textAlign: 'center' },
  count: { fontFamily: brandFontFamilyBold },
})
