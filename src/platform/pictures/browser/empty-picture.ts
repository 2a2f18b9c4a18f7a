/** A transparent picture, shown until the real picture has loaded. Without it, browsers would create extra elements. */
export const emptyPicture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='
