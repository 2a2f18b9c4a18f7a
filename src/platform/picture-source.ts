/** What the platform's picture views can load of a source: all of it. */
export const loadablePicture = <Source>(source: Source): Source => source
