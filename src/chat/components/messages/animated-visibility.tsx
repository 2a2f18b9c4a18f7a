import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, { css } from 'react-native-reanimated'

interface AnimatedAppearanceProps {
  isShown: boolean
  /** In points. How far the children move horizontally when they appear or disappear. */
  from: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * Animates its children when they appear or disappear. If `isShown` is true at first, they appear without animation.
 */
export const AnimatedVisibility = (props: AnimatedAppearanceProps) => {
  const [isFromStart] = useState(props.isShown)
  const hasCome = useRef(isFromStart)
  hasCome.current ||= props.isShown
  return hasCome.current && <Moving {...props} isFromStart={isFromStart} />
}

const Moving = ({
  isShown,
  isFromStart,
  from,
  style,
  children,
}: AnimatedAppearanceProps & { isFromStart: boolean }) => {
  const [isIn, setIsIn] = useState(isFromStart)
  useEffect(() => setIsIn(isShown), [isShown])

  return (
    <Animated.View
      aria-hidden={!isShown}
      pointerEvents={isShown ? 'auto' : 'none'}
      style={[
        style,
        moving.softly,
        { opacity: isIn ? 1 : 0, transform: [{ translateX: isIn ? 0 : from }, { scale: isIn ? 1 : 0 }] },
      ]}
    >
      {children}
    </Animated.View>
  )
}

const moving = css.create({ softly: { transitionDuration: 250, transitionProperty: ['opacity', 'transform'] } })
