/** A file to upload, in the format that `FormData` accepts on phones. */
export interface LocalFile {
  name: string
  uri: string
  type: string
}
