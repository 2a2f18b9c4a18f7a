import { Text } from '@/components/text/text'
import type { MessageRowProps } from '../../components/message-row-props'

export const PlainMessage = ({ message: { body } }: MessageRowProps) => (
  <Text>{'text' in body ? body.text : body.kind}</Text>
)
