import { apiContext } from '../rest/api-context'
import type { RemoteFile } from './cached-files'
import { dialogVideoPath } from './media-paths'

const video = (name: string, url: string): RemoteFile => ({ folder: 'videos', name: `${name}.mp4`, url })

/** A video in a one-to-one chat. */
export const getPersonalChatVideo = (senderId: string, recipientId: string, basename: string) =>
  video(basename, apiContext.server + dialogVideoPath(senderId, recipientId, basename))

const SUPPORT_MEDIA = '/support/media/'

/** Returns the file of a video from the support team, by the video's path on the API host. */
export const getSupportVideo = (path: string) => video(path.replace(SUPPORT_MEDIA, ''), apiContext.server + path)

/** A video in a group chat. No credentials are sent, because the video may be on any host. */
export const getVideoByUrl = (address: string): RemoteFile => ({
  ...video(address.replace(/^\w+:\/\//, ''), address),
  isPublic: true,
})
