import { strings } from '@/resources/strings'
import type { MessagePicture, ShownMessage } from '../message-row-props'
import { SentPicture } from './sent-picture'

export const PhotoMessage = (photo: { message: ShownMessage; picture: MessagePicture }) => (
  <SentPicture {...photo} label={strings.photo} />
)
