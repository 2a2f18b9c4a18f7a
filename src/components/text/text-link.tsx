import { createKeyHandler } from './create-key-handler'
import { Text, type TextProps } from './text'

interface TextLinkProps extends TextProps {
  onPress: () => void
}

/** A link within a text, which can also be opened by keyboard. */
export const TextLink = ({ onPress, ...props }: TextLinkProps) => {
  // Only browsers support these properties on text.
  const byKeyboard: object = { onKeyDown: createKeyHandler('Enter', onPress), tabIndex: 0 }

  return <Text role="link" {...byKeyboard} {...props} onPress={onPress} />
}
