import { forkJoin } from 'rxjs'
import { MediaTag } from '@/core/enums'
import type { Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import type { MediaFile } from '../current-user-state'
import { readUnchanged } from '../read-unchanged'
import { callsFor, isThumbnail, typeOf } from './media-calls'

type MediaWork = Work<CurrentUserDeps>

/** All that the back end has, the newest first; of the same time, photos before videos. */
export const readMedia = async (work: MediaWork): Promise<MediaFile[]> => {
  const { apiGetUserPhotos, apiGetUserVideos } = work.deps
  const read = (me: string) => forkJoin([apiGetUserPhotos(me), apiGetUserVideos(me)])
  const files = (await readUnchanged(work, ({ user }) => user.media, read)).flat()
  return files.sort((one, other) => Date.parse(other.created) - Date.parse(one.created))
}

/** For a moment several files carry the tag. Then the one that the user has chosen counts. */
const thumbnailAmong = (files: MediaFile[], chosen?: string) => {
  const tagged = files.filter(isThumbnail)
  const isChosen = ({ basename }: MediaFile) => basename === chosen
  return tagged.find(isChosen) ?? tagged[0] ?? files.find(isChosen)
}

/** Takes over the list. Files that are uploading stay in front of it. */
export const showMedia = ({ deps, label }: MediaWork, files: MediaFile[]) => {
  const { media, thumbnail: chosen } = deps.getState().user
  const thumbnail = thumbnailAmong(files, chosen)
  deps.update(label, {
    media: [...media.filter(({ basename }) => !basename), ...files],
    thumbnail: thumbnail?.basename,
    thumbnailType: thumbnail && typeOf(thumbnail),
  })
  deps.persist()
}

/** Lets a file stand for the user. */
export const makeThumbnail = async (
  { deps, label, request }: MediaWork,
  file: Pick<MediaFile, 'basename' | 'mediatype'>,
) => {
  const { basename } = file
  await request((me) => callsFor(deps, file).tag(me, basename, MediaTag.Thumbnail))
  const withTag = (held: MediaFile) =>
    held.basename === basename && !isThumbnail(held) ? { ...held, tags: [...held.tags, MediaTag.Thumbnail] } : held
  const media = deps.getState().user.media.map(withTag)
  deps.update(label, { media, thumbnail: basename, thumbnailType: typeOf(file) })
  deps.persist()
}
