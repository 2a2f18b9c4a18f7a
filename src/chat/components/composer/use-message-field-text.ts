import type { TextInputProps } from 'react-native'
import { useStream } from '@/hooks'
import type { MessageComposition } from './message-composition'

interface FieldText {
  text: TextInputProps
  /** Whether the text needs more than one line. Only set in browsers. */
  isLong?: boolean
}

/** Connects the text field with the state of the message. In browsers, the Enter key sends the text. */
export const useMessageFieldText = (composition: MessageComposition, _onSend: () => void): FieldText => ({
  text: { value: useStream(composition.text$), onChangeText: composition.write },
})
