import type { ReactNode } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { formatDateAndTime, formatTime, isSameDay, isValidTimestamp } from '@/core/utilities/clock'
import { MultiLineText, StaticView } from '@/platform/views/plain-views'
import { brandFontFamily, colors, deviceWidth, scaleSize } from '@/resources/theme'
import type { ShownMessage } from './message-row-props'

/** The width of the column with the times. The user drags the list to the left to see this column. */
export const messageTimeWidth = scaleSize(45)
export const listHorizontalPadding = scaleSize(18)

interface MessageItemProps {
  message: ShownMessage
  /** The message above this one. Undefined if this is the oldest loaded message. */
  older?: Pick<ShownMessage, 'timestamp' | 'body'>
  /** The margin between the bubbles and the edges of the screen. */
  edge?: ViewStyle
  /** The margin between this message and the next. */
  gap?: ViewStyle
  children: ReactNode
}

const isIcebreaker = (message?: Pick<ShownMessage, 'body'>) => message?.body.kind === 'icebreaker'

/** A message with its time. The first loaded message of a day and each card have the date above them. */
export const MessageItem = (props: MessageItemProps) => {
  const { message, older, edge = styles.edge, gap = styles.gap, children } = props
  const { timestamp, isOwn, body } = message
  const isCard = body.kind === 'card'
  const isInMiddle = isCard || isIcebreaker(message)
  const beginsDay = isValidTimestamp(timestamp) && (isCard || !older || !isSameDay(older.timestamp, timestamp))

  return (
    <>
      {beginsDay && (
        <MultiLineText
          style={[
            styles.time,
            styles.day,
            !isIcebreaker(message) && styles.dayAbove,
            !isIcebreaker(older) && styles.dayBelow,
          ]}
        >
          {formatDateAndTime(timestamp)}
        </MultiLineText>
      )}
      <StaticView style={[styles.row, gap]}>
        <StaticView style={[styles.message, edge, isOwn && styles.own, isInMiddle && styles.middle]}>
          {children}
        </StaticView>
        <MultiLineText style={[styles.time, styles.clock, isIcebreaker(message) && styles.raised]}>
          {formatTime(timestamp)}
        </MultiLineText>
      </StaticView>
    </>
  )
}

const styles = StyleSheet.create({
  time: {
    color: colors.secondaryText,
    fontFamily: brandFontFamily,
    fontSize: scaleSize(12),
    lineHeight: scaleSize(14),
  },
  day: { textAlign: 'center', width: deviceWidth },
  dayAbove: { marginBottom: scaleSize(25) },
  dayBelow: { marginTop: scaleSize(20) },
  row: { alignItems: 'flex-end', flexDirection: 'row' },
  gap: { marginBottom: scaleSize(6) },
  edge: { marginHorizontal: listHorizontalPadding },
  message: { alignItems: 'flex-start', flex: 1 },
  own: { alignItems: 'flex-end' },
  middle: { alignItems: 'center' },
  clock: { paddingRight: scaleSize(9), textAlign: 'right', width: messageTimeWidth },
  raised: { marginBottom: scaleSize(26) },
})
