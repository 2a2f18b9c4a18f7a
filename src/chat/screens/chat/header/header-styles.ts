import { StyleSheet } from 'react-native'
import { colors, scaleSize } from '@/resources/theme'
import { headerHeightWithPadding, headerPaddingTop } from '../../../components/header-sizes'

/** The styles of a chat's header before the user pulls it down. */
export const headerStyles = StyleSheet.create({
  body: {
    backgroundColor: colors.brandGround,
    borderBottomLeftRadius: scaleSize(12),
    borderBottomRightRadius: scaleSize(12),
    boxShadow: [{ blurRadius: 10, color: colors.shadow, offsetX: 0, offsetY: 2 }],
    height: headerHeightWithPadding,
    overflow: 'hidden',
    zIndex: 1, // renders the header in front, so that its shadow is visible
  },
  content: { left: 0, position: 'absolute', right: 0, top: headerPaddingTop },
})
