import type { TextInputProps } from 'react-native'
import { useStream } from '@/hooks'
import type { Composition } from './composition'

/** Shows in the field what is written in a chat, and tells the chat what somebody types there. */
export const useFieldText = (composition: Composition): TextInputProps => ({
  value: useStream(composition.text$),
  onChangeText: composition.write,
})
