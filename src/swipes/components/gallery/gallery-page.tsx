import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { DelayedSpinner } from '@/components/loading-view/delayed-spinner'
import { PlainView } from '@/platform/views/plain-views'
import { colors, deviceWidth } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'

export const GalleryPage = ({ isLoading = false, children }: { isLoading?: boolean; children: ReactNode }) => (
  <PlainView style={styles.frame}>
    {children}
    {isLoading && <DelayedSpinner color={colors.onColor} />}
  </PlainView>
)

const styles = StyleSheet.create({
  frame: {
    backgroundColor: colors.brandGround,
    height: CARD_HEIGHT,
    justifyContent: 'center',
    width: deviceWidth,
  },
})
