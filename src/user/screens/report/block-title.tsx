import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useAnnounceText } from '@/hooks'
import { brandFontFamilySemibold, colors, scaleSize } from '@/resources/theme'

interface BlockTitleProps {
  index: number
  title: string
  /** Whether the user has skipped this step of the form. If so, the heading is red. */
  warning?: boolean
}

/** The heading of one step of a form. */
export const BlockTitle = ({ index, title, warning = false }: BlockTitleProps) => {
  useAnnounceText(warning ? title : '')

  return (
    <View style={styles.row}>
      <View style={styles.circle}>
        <Text style={styles.index}>{index}</Text>
      </View>
      <Text role="heading" style={[styles.title, warning && styles.warning]}>
        {title}
      </Text>
    </View>
  )
}

const CIRCLE = scaleSize(24)

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: scaleSize(10) },
  circle: {
    alignItems: 'center',
    borderColor: colors.text,
    borderRadius: CIRCLE / 2,
    borderWidth: 1,
    height: CIRCLE,
    justifyContent: 'center',
    width: CIRCLE,
  },
  index: { fontSize: scaleSize(13) },
  title: { flex: 1, fontFamily: brandFontFamilySemibold, fontSize: scaleSize(16), lineHeight: scaleSize(20) },
  warning: { color: colors.warning },
})
