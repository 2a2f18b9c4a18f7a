import type { ScrollViewInstance } from 'react-native'

/** Does nothing on phones, where the list's own events report the end of scrolling. */
export const onScrollEnd = (_list: ScrollViewInstance | null, _react: (y: number) => void) => () => {}
