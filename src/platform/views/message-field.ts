import type { TextInputProps, TextStyle, ViewProps, ViewStyle } from 'react-native'

// Styles and properties for text fields in browsers. On phones they are empty.

/** The style of a text field that grows with its text. */
export const growingFieldStyle: TextStyle = {}

/** Puts the cursor at the end of a field's text when the field is focused. */
export const cursorAtEndProps: TextInputProps = {}

/** The properties of a button beside a text field. They keep the focus in the field when the button is pressed. */
export const keepFocusProps: ViewProps = {}

/**
 * Makes a view fill its parent. Changes inside the view then don't change the layout outside it, so typing is faster.
 */
export const independentLayoutStyle: ViewStyle = {}
