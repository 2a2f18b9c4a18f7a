import { StyleSheet } from 'react-native'
import { PlainView } from '@/platform/views/plain-views'
import { colors, deviceWidth, scaleSize } from '@/resources/theme'
import { cardContentBottom, cardTitlePosition } from '../card-layout'

const DOT = scaleSize(6)
const LEFT = scaleSize(21)
/** It ends where the name beneath does: further on stand the buttons. */
const room = deviceWidth - LEFT - Number(cardTitlePosition.right)

/** Those of many photos stand closer. */
const gapOf = (total: number) => Math.max(0, Math.min(scaleSize(8), room / total - DOT))

/** Which of a person's photos and videos is shown. */
export const Pagination = ({ index, total }: { index: number; total: number }) =>
  total === 1 ? null : (
    <PlainView style={[styles.row, { gap: gapOf(total) }]}>
      {Array.from({ length: total }, (_, page) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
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
