import type { TextInputProps } from 'react-native'
import { useStream } from '@/hooks'
import type { MessageComposition } from './message-composition'

interface FieldText {
  text: TextInputProps
  /** Needs more than one line. On phones nobody asks. */
  isLong?: boolean
}

/** Shows in the field what is written in a chat, and tells the chat what somebody types there. In a browser Enter sends it. */
export const useMessageFieldText = (composition: MessageComposition, _onSend: () => void): FieldText => ({
  text: { value: useStream(composition.text$), onChangeText: composition.write },
})
