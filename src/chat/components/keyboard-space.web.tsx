import { useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/hooks'
import type * as native from './keyboard-space'

export type { KeyboardSpaceHandle } from './keyboard-space'

const RETURN = 500

export const KeyboardSpace: typeof native.KeyboardSpace = ({ bottom, covered, style, children, ref }) => {
  const height = useKeyboard()
  const [held, setHeld] = useState(0)

  useImperativeHandle(ref, () => ({
    hold: () => {
      setHeld(height) // leaves the keyboard's space empty, so that the messages don't move
      return () => void setTimeout(setHeld, RETURN, 0)
    },
  }))

  return (
    <View style={[styles.room, style, { paddingBottom: Math.max(bottom, held, height - covered) }]}>{children}</View>
  )
}

const styles = StyleSheet.create({ room: { flex: 1 } })
