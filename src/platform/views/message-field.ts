import type { TextInputProps, TextStyle, ViewProps, ViewStyle } from 'react-native'

// What fields, first of all the one for messages, need in a browser. On phones it comes with the platform.

/** A field of several lines that is as high as its text. */
export const growingFieldStyle: TextStyle = {}

/** For a field that opens with a text in it: whoever types goes on at its end. */
export const cursorAtEndProps: TextInputProps = {}

/** For buttons beside the field: who presses them goes on writing. */
export const keepFocusProps: ViewProps = {}

/**
 * Fills what holds it, and nothing in it reaches beyond: what changes there, as with each letter in a field of one line,
 * lays out nothing else.
 */
export const isolatedLayout: ViewStyle = {}
