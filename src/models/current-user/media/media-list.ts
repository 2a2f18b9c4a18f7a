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

/** A file that has no mark stays the same: an upload knows its own by that. */
const withoutMark = (file: MediaFile) =>
  isThumbnail(file) ? { ...file, tags: file.tags.filter((tag) => tag !== MediaTag.Thumbnail) } : file

/** As the back end has them. */
export const fetchAllFiles = (me: string, { apiGetUserPhotos, apiGetUserVideos }: CurrentUserDeps) =>
  forkJoin([apiGetUserPhotos(me), apiGetUserVideos(me)]).pipe(map((lists) => lists.flat()))

/** All that the back end has, the newest first; of the same time, photos before videos. */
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

/** For a moment several files carry the tag. Then the one that the user has chosen counts. */
const thumbnailAmong = (files: MediaFile[], chosen?: string) => {
  const tagged = files.filter(isThumbnail)
  const isChosen = ({ basename }: MediaFile) => basename === chosen
  return tagged.find(isChosen) ?? tagged[0] ?? files.find(isChosen)
}

/** Takes over the list. Files that are uploading stay in front of it. */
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

/** Files that are getting the mark. The back end may list them with it before its answer is here. */
export const filesGettingThumbnailTag = new Set<string>()

/** Lets a file stand for the user. Those that did so before still have to lose their mark. */
export const setThumbnail = async (work: MediaWork, file: Pick<MediaFile, 'basename' | 'mediatype'>) => {
  const { deps, label } = work
  const { read, tag } = getRequestsForMediaType(deps, file)
  const isChosen = named(file.basename)
  filesGettingThumbnailTag.add(file.basename)
  await makeSure(work, {
    write: (me) => tag(me, file.basename, MediaTag.Thumbnail).pipe(withNetworkTimeout()),
    look: (me) => read(me).pipe(map((files) => files.some((held) => isChosen(held) && isThumbnail(held)))),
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
