import type { ScrollViewInstance } from 'react-native'

/** Phones tell by the list's own events when it comes to rest. */
export const onScrollEnd = (_list: ScrollViewInstance | null, _react: (y: number) => void) => () => {}
