import { type ReactNode, type RefCallback, useState } from 'react'
import { ActivityIndicator, Image, Pressable, StyleSheet, TextInput, type TextInputInstance, View } from 'react-native'
import { type PickMediaOptions, useCloseOnBackButton, useImagePicker, useStream } from '@/hooks'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { focusField } from '@/platform/touch/keyboard-focus'
import { growingFieldStyle, independentLayoutStyle } from '@/platform/views/message-field'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamily, colors, palette, scaleSize } from '@/resources/theme'
import { GifPanelContainer } from '../panel/gif-panel-container'
import type { MessageComposition } from './message-composition'
import {
  COMPOSER_BUTTON_SIZE,
  MESSAGE_FIELD_LINE_HEIGHT,
  MESSAGE_FIELD_PADDING,
  MIN_MESSAGE_FIELD_HEIGHT,
  SPACE_ABOVE_MESSAGE_FIELD,
  SPACE_BELOW_MESSAGE_FIELD,
} from './message-field-sizes'
import { SendButton } from './send-button'
import { useMessageFieldText } from './use-message-field-text'

/** In bytes. The largest file that the user can attach from the phone's library. */
const LARGEST_FILE = 32 * 1024 * 1024

interface ComposerProps {
  composition: MessageComposition
  /** Called with the trimmed text. The text stays in the field until `composition.finish` is called. */
  onSend: (text: string) => void
  onSendMedia: (media: PickedMedia) => void
  /** What the user can attach. By default photos and videos. */
  mediaType?: PickMediaOptions['mediaType']
  /** Rendered inside the message field, at its end. */
  children?: ReactNode
  /** The panel with GIFs and stickers, which opens in place of the keyboard. */
  panel: ReactNode
}

/** The message field of every chat, with its buttons. */
export const Composer = ({ composition, onSend, onSendMedia, mediaType, children, panel }: ComposerProps) => {
  const isPanelOpen = useStream(composition.isPanelOpen$)
  useCloseOnBackButton(isPanelOpen, composition.closePanel)
  const { pickMedia } = useImagePicker()
  const [isPreparing, setIsPreparing] = useState(false)

  const send = () => {
    const text = composition.now.text.trim()
    if (text) onSend(text)
  }
  const addMedia = async () => {
    composition.field.current?.blur()
    composition.closePanel()
    const media = await pickMedia({ maxSize: LARGEST_FILE, mediaType, onChosen: () => setIsPreparing(true) })
    setIsPreparing(false)
    if (media) onSendMedia(media)
  }

  return (
    <View style={styles.composer}>
      <View style={styles.row}>
        <Pressable
          role="button"
          aria-label={strings['attach-media']}
          disabled={isPreparing}
          onPress={addMedia}
          style={styles.button}
        >
          {isPreparing ? (
            <ActivityIndicator color={palette.purple} style={styles.icon} />
          ) : (
            <Image source={images.mediaIcon} style={styles.icon} />
          )}
        </Pressable>
        <View style={styles.field}>
          <Field composition={composition} onSend={send} />
          {children}
        </View>
        <SendButton composition={composition} onSend={send} />
      </View>
      <GifPanelContainer isOpen={isPanelOpen} field={composition.field}>
        {panel}
      </GifPanelContainer>
    </View>
  )
}

const Field = ({ composition, onSend }: { composition: MessageComposition; onSend: () => void }) => {
  const { text, isLong } = useMessageFieldText(composition, onSend)
  const keep: RefCallback<TextInputInstance> = (field) => {
    composition.field.current = field && {
      view: field,
      isFocused: () => field.isFocused(),
      focus: () => focusField(field),
      blur: () => field.blur(),
    }
  }

  return (
    <View style={!isLong && independentLayoutStyle}>
      <TextInput
        ref={keep}
        multiline
        {...text}
        onFocus={composition.closePanel}
        allowFontScaling={false}
        placeholder={strings['type-here']}
        placeholderTextColor={colors.placeholder}
        aria-label={strings['type-here']}
        style={[styles.text, growingFieldStyle]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  composer: { backgroundColor: colors.background },
  row: {
    alignItems: 'flex-end',
    flexDirection: 'row',
    gap: scaleSize(5),
    paddingBottom: SPACE_BELOW_MESSAGE_FIELD,
    paddingHorizontal: scaleSize(14),
    paddingTop: SPACE_ABOVE_MESSAGE_FIELD,
  },
  button: { height: COMPOSER_BUTTON_SIZE, width: COMPOSER_BUTTON_SIZE },
  icon: { height: '100%', width: '100%' },
  field: {
    borderColor: palette.fog,
    borderRadius: scaleSize(17),
    borderWidth: 1,
    flex: 1,
    justifyContent: 'center',
    minHeight: MIN_MESSAGE_FIELD_HEIGHT + 2,
  },
  text: {
    color: colors.text,
    fontFamily: brandFontFamily,
    fontSize: scaleSize(16),
    lineHeight: MESSAGE_FIELD_LINE_HEIGHT,
    marginRight: scaleSize(4),
    maxHeight: scaleSize(190),
    minHeight: MIN_MESSAGE_FIELD_HEIGHT,
    paddingHorizontal: scaleSize(12),
    paddingVertical: MESSAGE_FIELD_PADDING,
  },
})
