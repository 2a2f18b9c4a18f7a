/** For a picture that hasn't come yet. Browsers build three elements into one without an address. */
export const emptyPicture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='
