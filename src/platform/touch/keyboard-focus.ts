import { AccessibilityInfo, type ViewInstance } from 'react-native'

/**
 * Moves the focus into a newly opened view, for keyboards and screen readers. Returns a function that moves the focus
 * back.
 */
export const moveFocusInto = (view: ViewInstance | null) => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus')
  return () => {} // does nothing, because phones move the focus back themselves
}

/** Focuses a text field. This also works while a menu is closing. */
export const focusField = (field: { focus: () => void }) => field.focus()

/**
 * Whether the user has focused this element with the keyboard. The list then has to scroll to the element. Always false
 * on phones, because they scroll themselves.
 */
export const isFocusedByKeyboard = (_target: unknown) => false
