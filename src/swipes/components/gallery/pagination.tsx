import { StyleSheet } from 'react-native'
import { PlainView } from '@/platform/views/plain-views'
import { colors, deviceWidth, scaleSize } from '@/resources/theme'
import { cardContentBottom, cardTitlePosition } from '../card-layout'

const DOT = scaleSize(6)
const LEFT = scaleSize(21)
/** The maximum width of the row of dots. The person's name below has the same maximum width. */
const room = deviceWidth - LEFT - Number(cardTitlePosition.right)

/** Returns the space between two dots. Many dots are closer together. */
const gapOf = (total: number) => Math.max(0, Math.min(scaleSize(8), room / total - DOT))

export const Pagination = ({ index, total }: { index: number; total: number }) =>
  total === 1 ? null : (
    <PlainView style={[styles.row, { gap: gapOf(total) }]}>
      {Array.from({ length: total }, (_, page) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the dots differ only in their position
        <PlainView key={page} style={[styles.dot, page === index && styles.current]} />
      ))}
    </PlainView>
  )

const styles = StyleSheet.create({
  row: {
    bottom: cardContentBottom + scaleSize(75),
    flexDirection: 'row',
    left: LEFT,
    pointerEvents: 'none',
    position: 'absolute',
  },
  dot: {
    backgroundColor: colors.onColor,
    borderRadius: DOT / 2,
    height: DOT,
    opacity: 0.2,
    width: DOT,
  },
  current: { opacity: 1 },
})
