import { catchError, concat, defer, endWith, ignoreElements, type Observable, of } from 'rxjs'
import { MediaTag } from '@/core/enums'
import { loadImages, preloadNextImages } from '@/platform/pictures/preload-images'
import { cacheVideo, getCardPhoto, getCardVideoPreview } from './card-media'

interface Person {
  id: string
  media?: { basename: string; mediatype: string; tags?: string[] }[]
}

interface PreloadItem {
  userId: string
  basename: string
}

/** The photo or video that a person's card shows first. */
const leadMedium = ({ media = [] }: Person) =>
  media.find(({ tags }) => tags?.includes(MediaTag.Thumbnail)) ?? media.find(({ basename }) => basename)

const leadsOfKind = (people: Person[], kind: 'image' | 'video'): PreloadItem[] =>
  people.flatMap((person) => {
    const medium = leadMedium(person)
    return medium?.basename && medium.mediatype?.startsWith(kind)
      ? [{ userId: person.id, basename: medium.basename }]
      : []
  })

const photosOf = (items: PreloadItem[]) => items.map(({ userId, basename }) => getCardPhoto(userId, basename))
const stillsOf = (items: PreloadItem[]) => items.map(({ userId, basename }) => getCardVideoPreview(userId, basename))

export const cachePhotos = (items: PreloadItem[]) => preloadNextImages(photosOf(items))

export const cacheVideoPreviews = (items: PreloadItem[]) => preloadNextImages(stillsOf(items))

/**
 * Completes when the first picture on a person's card has loaded or failed. If the card shows a video first, this is
 * the video's still picture.
 */
export const loadFirstCardPicture = (person: Person) =>
  loadImages([...photosOf(leadsOfKind([person], 'image')), ...stillsOf(leadsOfKind([person], 'video'))])

/**
 * Preloads the first photo or video of each card. Videos load one after another. Emits true at the end, or false if a
 * video has failed.
 */
export const preloadUserMedia = (people: Person[]): Observable<boolean> =>
  defer(() => {
    const videos = leadsOfKind(people, 'video')
    cachePhotos(leadsOfKind(people, 'image'))
    cacheVideoPreviews(videos)
    return concat(...videos.map(({ userId, basename }) => cacheVideo(userId, basename))).pipe(
      ignoreElements(),
      endWith(true),
      catchError(() => of(false)),
    )
  })
