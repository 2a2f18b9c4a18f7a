/** As forms take it. */
export interface LocalFile {
  name: string
  uri: string
  type: string
}
