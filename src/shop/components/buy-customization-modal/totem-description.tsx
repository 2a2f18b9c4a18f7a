import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold } from '@/resources/theme'
import { ModalDescription } from '../modal-texts'

/** In words. The first one that begins with a dollar sign is stressed wherever it stands. */
export const TotemDescription = ({ description }: { description?: string | null }) => {
  const words = (description ?? '').split(' ')
  const stressed = words.find((word) => word.startsWith('$'))

  return (
    <ModalDescription style={styles.box}>
      {words.map((word, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: words repeat, and keep their places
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
