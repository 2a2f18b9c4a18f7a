import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native'

/** In ms. About how long a quiz screen takes to slide in. */
const ARRIVAL = 320

interface QuizStepContainerProps {
  /** The text that screen readers read when the screen opens. */
  label?: string
  /** The text field to focus after the animation. With an earlier focus, browsers would scroll to the field. */
  field?: RefObject<{ focus: () => void } | null>
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * The container of a quiz screen. While the screen slides in, touches are ignored, because they may be meant for the
 * previous screen.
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
