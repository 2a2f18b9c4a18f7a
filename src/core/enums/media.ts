export enum MediaType {
  Photo = 'photo',
  Video = 'video',
  Gif = 'gif',
}

/** Marks the photo or video that is shown as a person's profile picture. */
export enum MediaTag {
  Thumbnail = 'thumbnail',
}
