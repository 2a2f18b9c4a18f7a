import { useEffect, useState } from 'react'
import { ActivityIndicator, type ColorValue } from 'react-native'

const PATIENCE = 300

/** Turns only when something takes longer than a moment: else it would just flash. */
export const LateSpinner = ({ color }: { color: ColorValue }) => {
  const [isLate, setIsLate] = useState(false)

  useEffect(() => {
    const timer = setTimeout(setIsLate, PATIENCE, true)
    return () => clearTimeout(timer)
  }, [])

  return isLate && <ActivityIndicator size="large" color={color} />
}
