import { createKeyHandler } from './create-key-handler'
import { Text, type TextProps } from './text'

interface TextLinkProps extends TextProps {
  onPress: () => void
}

/** Words that lead somewhere, also by keyboard. */
export const TextLink = ({ onPress, ...props }: TextLinkProps) => {
  const byKeyboard: object = { onKeyDown: createKeyHandler('Enter', onPress), tabIndex: 0 } // only browsers know these of texts

  return <Text role="link" {...byKeyboard} {...props} onPress={onPress} />
}
