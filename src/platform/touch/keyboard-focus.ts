import { AccessibilityInfo, type ViewInstance } from 'react-native'

/** Leads the keyboard and the screen reader into a view that has opened; the returned function leads them back. */
export const moveFocusInto = (view: ViewInstance | null) => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus')
  return () => {} // phones find their way back by themselves
}

/** Puts the cursor into a field, also when a menu over it is only about to go. */
export const focusField = (field: { focus: () => void }) => field.focus()

/** Whether somebody came to a view by keyboard, and may not see all of it. Phones lead there by themselves. */
export const isFocusedByKeyboard = (_target: unknown) => false
