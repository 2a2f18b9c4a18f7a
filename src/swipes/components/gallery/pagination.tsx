import { StyleSheet } from 'react-native'
import { PlainView } from '@/platform/views/plain-views'
import { colors, scaleSize } from '@/resources/theme'
import { overlayBottom } from '../card-layout'

/** Which of a person's photos and videos is shown. */
export const Pagination = ({ index, total }: { index: number; total: number }) =>
  total === 1 ? null : (
    <PlainView style={styles.row}>
      {Array.from({ length: total }, (_, page) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
        <PlainView key={page} style={[styles.dot, page === index && styles.current]} />
      ))}
    </PlainView>
  )

const styles = StyleSheet.create({
  row: {
    bottom: overlayBottom + scaleSize(75),
    flexDirection: 'row',
    left: scaleSize(17),
    pointerEvents: 'none',
    position: 'absolute',
  },
  dot: {
    backgroundColor: colors.onColor,
    borderRadius: scaleSize(3),
    height: scaleSize(6),
    marginHorizontal: scaleSize(4),
    opacity: 0.2,
    width: scaleSize(6),
  },
  current: { opacity: 1 },
})
