import type { TextInputKeyPressEvent, TextStyle, ViewProps } from 'react-native'

// What a field for messages needs in a browser. On phones it comes with the platform.

/** A field of several lines that is as high as its text. */
export const growing: TextStyle = {}

/** Whether the key that was pressed sends the message. It breaks no line then. */
export const isSendKey = (_event: TextInputKeyPressEvent) => false

/** For buttons beside the field: who presses them goes on writing. */
export const keepsFocus: ViewProps = {}
