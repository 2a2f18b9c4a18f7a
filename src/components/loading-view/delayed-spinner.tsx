import { type ReactNode, useEffect, useState } from 'react'
import { ActivityIndicator, type ColorValue } from 'react-native'

const PATIENCE = 300

/** For what stands in for something that takes longer than a moment: else it would just flash. */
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
