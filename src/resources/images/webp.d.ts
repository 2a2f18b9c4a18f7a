declare module '*.webp' {
  /** A reference to the picture, for the `source` of an image component. */
  const picture: number
  export default picture
}
