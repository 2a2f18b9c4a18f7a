import { type ReactNode, useEffect, useState } from 'react'
import { ActivityIndicator, type ColorValue } from 'react-native'

const PATIENCE = 300 // in ms, the time until a loading indicator appears

/** Renders its children only after a short delay, so that loading indicators don't flash when loading is fast. */
export const DelayedRender = ({ patience = PATIENCE, children }: { patience?: number; children: ReactNode }) => {
  const [isLate, setIsLate] = useState(false)

  useEffect(() => {
    const timer = setTimeout(setIsLate, patience, true)
    return () => clearTimeout(timer)
  }, [patience])

  return isLate && children
}

export const DelayedSpinner = ({ color }: { color: ColorValue }) => (
  <DelayedRender>
    <ActivityIndicator size="large" color={color} />
  </DelayedRender>
)
