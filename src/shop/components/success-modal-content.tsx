import { StyleSheet } from 'react-native'
import { scaleSize } from '@/resources/theme'
import { ActionButton } from './action-button'
import { ModalTitle } from './modal-texts'

interface SuccessModalContentProps {
  title: string
  buttonTitle: string
  onButtonPress: () => void
}

/** The content of a purchase dialog after success. */
export const SuccessModalContent = ({ title, buttonTitle, onButtonPress }: SuccessModalContentProps) => (
  <>
    <ModalTitle>{title}</ModalTitle>
    <ActionButton title={buttonTitle} onPress={onButtonPress} buttonContainerStyle={styles.button} />
  </>
)

const styles = StyleSheet.create({ button: { marginTop: scaleSize(30), paddingHorizontal: scaleSize(20) } })
