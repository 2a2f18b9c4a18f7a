import { forkJoin, map } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { MediaTag } from '@/core/enums'
import { makeSure } from '@/core/make-sure'
import type { Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import type { MediaFile } from '../current-user-state'
import { refetchIfStateChanged } from '../refetch-if-state-changed'
import { getFileMediaType, getRequestsForMediaType, isThumbnail } from './media-requests'

type MediaWork = Work<CurrentUserDeps>

const named = (basename: string) => (file: MediaFile) => file.basename === basename

const timeOf = ({ created }: MediaFile) => Date.parse(created) || 0

/**
 * Removes the "thumbnail" tag. If the file has no such tag, returns the same object, because uploads compare
 * references.
 */
const withoutMark = (file: MediaFile) =>
  isThumbnail(file) ? { ...file, tags: file.tags.filter((tag) => tag !== MediaTag.Thumbnail) } : file

/** Fetches all photos and videos. */
export const fetchAllFiles = (me: string, { apiGetUserPhotos, apiGetUserVideos }: CurrentUserDeps) =>
  forkJoin([apiGetUserPhotos(me), apiGetUserVideos(me)]).pipe(map((lists) => lists.flat()))

/** Fetches the photos and videos, the newest first. Keeps unfinished deletions and changes of the profile picture. */
export const fetchMedia = async (work: MediaWork): Promise<MediaFile[]> => {
  const { deps } = work
  const files = await refetchIfStateChanged(
    work,
    ({ user }) => user.media,
    (me) => fetchAllFiles(me, deps),
  )
  const { media, formerThumbnails = [] } = deps.getState().user
  return files
    .filter(({ basename }) => basename)
    .map((file) => (formerThumbnails.some(named(file.basename)) ? withoutMark(file) : file))
    .map((file) => ({ ...file, _isLeaving: media.find(named(file.basename))?._isLeaving }))
    .sort((one, other) => timeOf(other) - timeOf(one))
}

/** Finds the profile picture. If several files have the "thumbnail" tag, prefers the current one. */
const thumbnailAmong = (files: MediaFile[], chosen?: string) => {
  const tagged = files.filter(isThumbnail)
  const isChosen = ({ basename }: MediaFile) => basename === chosen
  return tagged.find(isChosen) ?? tagged[0] ?? files.find(isChosen)
}

/** Replaces the photos and videos in the state. Files that are being uploaded stay at the front. */
export const replaceMedia = ({ deps, label }: MediaWork, files: MediaFile[]) => {
  const { media, thumbnail: chosen } = deps.getState().user
  const thumbnail = thumbnailAmong(files, chosen)
  deps.update(label, {
    media: [...media.filter(({ basename }) => !basename), ...files],
    areMediaRead: true,
    thumbnail: thumbnail?.basename,
    thumbnailType: thumbnail && getFileMediaType(thumbnail),
  })
  deps.persist()
}

/** The names of files for which a request to set the "thumbnail" tag is running. */
export const filesGettingThumbnailTag = new Set<string>()

/** Makes a file the profile picture. The previous picture loses its "thumbnail" tag on the server later. */
export const setThumbnail = async (work: MediaWork, file: Pick<MediaFile, 'basename' | 'mediatype'>) => {
  const { deps, label } = work
  const { read, tag } = getRequestsForMediaType(deps, file)
  const isChosen = named(file.basename)
  filesGettingThumbnailTag.add(file.basename)
  await makeSure(work, {
    write: (me) => tag(me, file.basename, MediaTag.Thumbnail).pipe(withNetworkTimeout()),
    check: (me) => read(me).pipe(map((files) => files.some((held) => isChosen(held) && isThumbnail(held)))),
  }).finally(() => filesGettingThumbnailTag.delete(file.basename))
  const { media, formerThumbnails = [] } = deps.getState().user
  const marked = (held: MediaFile) => ({ ...held, tags: [...new Set([...held.tags, MediaTag.Thumbnail])] })
  deps.update(label, {
    media: media.map((held) => (isChosen(held) ? marked(held) : withoutMark(held))),
    formerThumbnails: [...formerThumbnails, ...media.filter(isThumbnail)].filter((former) => !isChosen(former)),
    thumbnail: file.basename,
    thumbnailType: getFileMediaType(file),
  })
  deps.persist()
}
