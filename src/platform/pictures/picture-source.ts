/** Returns the source for an image component. In browsers, it may be undefined until the picture has loaded. */
export const usePictureSource = <Source>(
  source: Source,
  _onError?: (event: { error: string }) => void,
): Source | undefined => source
