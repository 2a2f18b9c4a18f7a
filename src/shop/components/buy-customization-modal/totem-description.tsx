import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold } from '@/resources/theme'
import { ModalDescription } from '../modal-texts'

/** The description of an item on sale. The first word that begins with "$" is bold wherever it appears. */
export const TotemDescription = ({ description }: { description?: string | null }) => {
  const words = (description ?? '').split(' ')
  const stressed = words.find((word) => word.startsWith('$'))

  return (
    <ModalDescription style={styles.box}>
      {words.map((word, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: words may repeat, and their order doesn't change
        <Text key={position} style={word === stressed && styles.stressed}>
          {word}{' '}
        </Text>
      ))}
    </ModalDescription>
  )
}

const styles = StyleSheet.create({
  box: { marginBottom: 38, marginTop: 0 },
  stressed: { fontFamily: brandFontFamilyBold },
})
