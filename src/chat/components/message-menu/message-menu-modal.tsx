import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Overlay } from '@/components/layers/overlay'
import { getApplicationOffset } from '@/platform/screen/application-area'
import { strings } from '@/resources/strings'
import { deviceWidth } from '@/resources/theme'
import type { ShownMessage } from '../message-row-props'
import { MessageBubble } from '../messages/message-bubble'
import { MessageMarks } from '../messages/message-marks'
import { getMessageStyles } from '../messages/message-styles'
import { Backdrop } from './backdrop'
import type { MessageBounds } from './menu-position'
import { MessageMenu } from './message-menu'
import type { MessageMenuProps } from './message-menu-props'
import { MessageMenuReactions } from './message-menu-reactions'

/** The position of the message's copy. The width isn't set, because rounding could change the line breaks. */
const placeOfCopy = ({ isOwn }: ShownMessage, { x, y, width }: MessageBounds) =>
  isOwn ? { right: deviceWidth - x - width, top: y } : { left: x, top: y }

/** Dims the chat, and shows a copy of the message. Next to it is a menu, or reactions to choose from. */
export const MessageMenuModal = (props: MessageMenuProps) => {
  const { frame, actions, onClose } = props
  // The application's position in the window. It isn't measured, because phones first report a wrong position.
  const [corner] = useState(getApplicationOffset)
  const [isOpen, setIsOpen] = useState(true)
  const close = () => setIsOpen(false)
  const shown = useRef(props.message)
  if (isOpen) shown.current = props.message // keeps the copy of the message unchanged while the menu fades out
  const message = shown.current
  useEffect(() => {
    if (isOpen) return actions.closeKeyboard()
  }, [actions, isOpen])

  const inArea = { ...frame, x: frame.x - corner.x, y: frame.y - corner.y }
  const Content = message.isOwn ? MessageMenu : MessageMenuReactions

  return (
    <Overlay layer="dark" label={strings['message-menu']} isOpen={isOpen} onClose={close} onHidden={onClose}>
      <Backdrop />
      <View pointerEvents={isOpen ? 'box-none' : 'none'} style={StyleSheet.absoluteFill}>
        <View aria-hidden pointerEvents="none" style={[styles.copy, placeOfCopy(message, inArea)]}>
          <View style={[getMessageStyles(message), styles.still]}>
            <MessageBubble message={message} />
            <MessageMarks message={message} isCopy />
          </View>
        </View>
        <Content {...props} message={message} frame={inArea} onClose={close} />
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  copy: { position: 'absolute' },
  still: { marginBottom: 0, marginTop: 0, maxWidth: undefined },
})
