import { brandFontFamily, colors } from '@/resources/theme'

export const hostFieldStyle = {
  backgroundColor: colors.surface,
  borderRadius: 10,
  color: colors.text,
  fontFamily: brandFontFamily,
  fontSize: 15,
  height: 44,
  paddingHorizontal: 14,
} as const
