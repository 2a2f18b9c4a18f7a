import type { ReactNode } from 'react'
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native'

interface LightProps<Style> {
  style: StyleProp<Style>
  children: ReactNode
}

/** A view with a look and nothing else, for what stands in a long list by the hundred: browsers draw it several times as fast. */
export const LightView = ({ style, children }: LightProps<ViewStyle>) => <View style={style}>{children}</View>

/** The same for texts. It brings its own font, and no other text stands in it. */
export const LightText = ({ style, children }: Omit<LightProps<TextStyle>, 'children'> & { children: string }) => (
  <Text allowFontScaling={false} style={style}>
    {children}
  </Text>
)
