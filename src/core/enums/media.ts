export enum MediaType {
  Photo = 'photo',
  Video = 'video',
  Gif = 'gif',
}

/** Marks the medium that stands for its owner. */
export enum MediaTag {
  Thumbnail = 'thumbnail',
}
