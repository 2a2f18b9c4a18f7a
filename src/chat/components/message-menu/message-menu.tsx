import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { EarlyPressGuard } from '@/components/touch/early-press-guard'
import { copyText } from '@/platform/sharing/clipboard'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  colors,
  deviceHeight,
  deviceWidth,
  palette,
  scaleSize,
  scaleSizeByHeight,
  topInset,
} from '@/resources/theme'
import type { MessageBody } from '../message-row-props'
import { getMenuPosition } from './menu-position'
import type { MessageMenuProps } from './message-menu-props'

interface Choice {
  title: string
  /**
   * The row's React key, by default the title. Choices that replace each other have the same key, to keep the focus.
   */
  row?: string
  isDangerous?: boolean
  /** Called when the user presses the row. Returns true to keep the menu open. */
  choose: () => unknown
}

const textOf = (body: MessageBody) => ('text' in body ? body.text : undefined)

const useChoices = ({ message, actions, onCopy }: MessageMenuProps): Choice[] => {
  const { key, body, delivery } = message
  const [isDeleting, setIsDeleting] = useState(false)
  const text = textOf(body)

  if (delivery === 'failed')
    return [
      { title: strings.resend, choose: () => actions.resend?.(key) },
      { title: strings.delete, isDangerous: true, choose: () => actions.remove(key) },
    ]
  if (isDeleting)
    return [
      { title: strings['delete-for-everyone'], isDangerous: true, choose: () => actions.remove(key) },
      {
        title: strings['delete-for-me'],
        row: strings.delete,
        isDangerous: true,
        choose: () => actions.remove(key, { isForMe: true }),
      },
    ]
  const forTexts: Choice[] =
    text === undefined
      ? []
      : [
          { title: strings.copy, choose: () => void copyText(text).then(onCopy, () => {}) },
          { title: strings.edit, choose: () => actions.edit(key) },
        ]
  const askForWhom = () => {
    setIsDeleting(true)
    return true
  }
  return [...forTexts, { title: strings.delete, isDangerous: true, choose: askForWhom }]
}

/** The menu of the user's own messages. */
export const MessageMenu = (props: MessageMenuProps) => {
  const { frame, onClose } = props
  const choices = useChoices(props)
  const [height] = useState(Math.max(MOST_ON_DELETING, choices.length) * ROW + 2 * PADDING)
  const place = getMenuPosition(frame, height, { top: topInset, bottom: deviceHeight - bottomInset - PADDING })
  const right = Math.min(deviceWidth - frame.x - frame.width, deviceWidth - WIDTH - EDGE)

  return (
    <Animated.View role="menu" style={[styles.menu, { ...place, right }, appear]}>
      {choices.map(({ title, row = title, isDangerous, choose }) => {
        // Ignores early presses on dangerous choices, because the menu may open under the user's finger.
        const Row = isDangerous ? EarlyPressGuard : View
        return (
          <Row key={row}>
            <Pressable role="menuitem" onPress={() => choose() === true || onClose()}>
              <Text numberOfLines={1} style={[styles.row, isDangerous && styles.dangerous]}>
                {title}
              </Text>
            </Pressable>
          </Row>
        )
      })}
    </Animated.View>
  )
}

const appear = {
  animationName: { from: { opacity: 0, transform: [{ scale: 0.9 }] }, to: { opacity: 1, transform: [{ scale: 1 }] } },
  animationDuration: 200,
  animationFillMode: 'both',
} as const

/** After a press on “Delete”, the menu has this many rows. Its position leaves enough space for them. */
const MOST_ON_DELETING = 2
const WIDTH = scaleSize(159)
const EDGE = scaleSize(6)
const PADDING = scaleSizeByHeight(5)
const LINE = 24
const ROW = LINE + 2 * scaleSizeByHeight(10)

const styles = StyleSheet.create({
  menu: {
    backgroundColor: palette.white,
    borderRadius: 20,
    paddingVertical: PADDING,
    minWidth: WIDTH,
    position: 'absolute',
  },
  row: {
    color: palette.fiord,
    fontSize: scaleSizeByHeight(16),
    lineHeight: LINE,
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSizeByHeight(10),
    textAlign: 'center',
  },
  dangerous: { color: colors.warning },
})
