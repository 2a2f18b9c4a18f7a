import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native'

/** As long as a card slides in. */
const ARRIVAL = 320

interface QuizStepContainerProps {
  /** Read out when the step begins. */
  label?: string
  /** Where typing begins, if anywhere. A field can't ask for it earlier: browsers would bring it into sight at once. */
  field?: RefObject<{ focus: () => void } | null>
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * Holds a step that slides in. Until it stands it takes no touches: the second one of a double press was meant for the
 * step before. Then the keyboard goes on from here.
 */
export const QuizStepContainer = ({ label, field, style, children }: QuizStepContainerProps) => {
  const [hasArrived, setHasArrived] = useState(false)
  const ground = useRef<ViewInstance>(null)

  useEffect(() => {
    const timer = setTimeout(() => {
      setHasArrived(true)
      const start = field ?? ground
      start.current?.focus()
    }, ARRIVAL)
    return () => clearTimeout(timer)
  }, [field])

  return (
    <View
      ref={ground}
      role="group"
      aria-label={label}
      tabIndex={-1}
      style={[styles.ground, style, !hasArrived && styles.arriving]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
  arriving: { pointerEvents: 'none' },
})
