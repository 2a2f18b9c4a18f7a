/** What the platform's picture views can load of a source: all of it. */
export const usePictureSource = <Source>(
  source: Source,
  _onError?: (event: { error: string }) => void,
): Source | undefined => source
