import { ScrollView, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors } from '@/resources/theme'

/** In words. The first one that begins with a dollar sign is stressed wherever it stands. */
export const TotemDescription = ({ description }: { description?: string | null }) => {
  const words = (description ?? '').split(' ')
  const stressed = words.find((word) => word.startsWith('$'))

  return (
    <ScrollView style={styles.box}>
      <Text style={styles.text}>
        {words.map((word, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: words repeat, and keep their places
          <Text key={position} style={word === stressed && styles.stressed}>
            {word}{' '}
          </Text>
        ))}
      </Text>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  box: { flexGrow: 0, marginBottom: 38, maxHeight: 95 },
  text: { color: colors.onColor, fontSize: 16, lineHeight: 19, textAlign: 'center' },
  stressed: { fontFamily: brandFontFamilyBold },
})
