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

/** What a card shows first. */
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

/** Completes when the picture with which a card begins has come or failed. */
export const loadFirstCardPicture = (person: Person) =>
  loadImages([...photosOf(leadsOfKind([person], 'image')), ...stillsOf(leadsOfKind([person], 'video'))])

/**
 * Loads what each card shows first, the videos one after another. Tells at the end whether all videos came; a caller
 * who leaves gets no further ones.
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
