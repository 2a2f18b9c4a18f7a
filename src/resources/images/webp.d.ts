declare module '*.webp' {
  /** An opaque reference, which image views take as their source. */
  const picture: number
  export default picture
}
