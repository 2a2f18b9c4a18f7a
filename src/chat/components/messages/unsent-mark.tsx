import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getServerDate } from '@/core/server-time'
import { strings } from '@/resources/strings'
import { colors, palette, scaleSize } from '@/resources/theme'

interface WaitingMarkProps {
  /** When the message was written, in ms. */
  since: number
  /** Whether the mark belongs to the message's copy in the menu. */
  isCopy: boolean
}

/** In ms. The mark only appears after this time, because most messages are sent sooner. */
const PATIENCE = 1500

/** A clock next to a message that hasn't been sent yet. */
export const UnsentMark = ({ since, isCopy }: WaitingMarkProps) => {
  const timeLeft = () => since + PATIENCE - getServerDate()
  const [isLate, setIsLate] = useState(() => timeLeft() <= 0)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), since + PATIENCE - getServerDate())
    return () => clearTimeout(timer)
  }, [since])

  if (!isLate) return null
  return (
    <View role="img" aria-label={strings['waits-to-be-sent']} style={[styles.clock, isCopy && styles.onDark]}>
      <View style={[styles.hand, styles.minutes, isCopy && styles.handOnDark]} />
      <View style={[styles.hand, styles.hours, isCopy && styles.handOnDark]} />
    </View>
  )
}

const SIZE = scaleSize(15)
const LINE = 1.5
const MIDDLE = SIZE / 2 - LINE

const styles = StyleSheet.create({
  clock: {
    borderColor: colors.secondaryText,
    borderRadius: SIZE / 2,
    borderWidth: LINE,
    bottom: scaleSize(2),
    height: SIZE,
    left: -SIZE - scaleSize(6),
    position: 'absolute',
    width: SIZE,
  },
  onDark: { borderColor: palette.white },
  hand: {
    backgroundColor: colors.secondaryText,
    borderRadius: LINE / 2,
    left: MIDDLE - LINE / 2,
    position: 'absolute',
  },
  handOnDark: { backgroundColor: palette.white },
  minutes: { height: SIZE / 3, top: MIDDLE + LINE / 2 - SIZE / 3, width: LINE },
  hours: { height: LINE, top: MIDDLE - LINE / 2, width: SIZE / 4 },
})
