import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { SpokenText } from '@/components/text/spoken-text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'
import { ActionButton } from './action-button'

interface ErrorModalContentProps {
  onButtonPress: () => void
  buttonContainerStyle?: StyleProp<ViewStyle>
}

/** The content of a purchase dialog after a failure. */
export const ErrorModalContent = ({ onButtonPress, buttonContainerStyle }: ErrorModalContentProps) => (
  <>
    <SpokenText style={styles.text}>{strings['something-went-wrong']}</SpokenText>
    <ActionButton title={strings.close} onPress={onButtonPress} buttonContainerStyle={buttonContainerStyle} />
  </>
)

const styles = StyleSheet.create({
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(22),
    lineHeight: scaleSize(26),
    marginVertical: scaleSize(30),
    textAlign: 'center',
  },
})
