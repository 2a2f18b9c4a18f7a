import type { ViewStyle } from 'react-native'
import { colors, scaleSize } from '@/resources/theme'

const SIDE = scaleSize(107)

export const treatCardStyle: ViewStyle = {
  alignItems: 'center',
  backgroundColor: colors.surface,
  borderRadius: 20,
  height: SIDE,
  justifyContent: 'center',
  width: SIDE,
}
