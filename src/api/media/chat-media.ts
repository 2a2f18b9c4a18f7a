import { apiContext } from '../rest/api-context'
import type { RemoteFile } from './cached-files'
import { dialogVideoPath } from './media-paths'

const video = (name: string, url: string): RemoteFile => ({ folder: 'videos', name: `${name}.mp4`, url })

/** A video that one of two people sent to the other. */
export const getPersonalChatVideo = (senderId: string, recipientId: string, basename: string) =>
  video(basename, apiContext.server + dialogVideoPath(senderId, recipientId, basename))

const SUPPORT_MEDIA = '/support/media/'

/** A video that the support sent, by its path on the API host. */
export const getSupportVideo = (path: string) => video(path.replace(SUPPORT_MEDIA, ''), apiContext.server + path)

/** A video of a group, by its whole address. That may be a stranger's, who learns nothing of the user. */
export const getVideoByUrl = (address: string): RemoteFile => ({
  ...video(address.replace(/^\w+:\/\//, ''), address),
  isPublic: true,
})
