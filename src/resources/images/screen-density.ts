/** Phones pick the right density of a picture by themselves. */
export const getImageForScreen = <Picture>(picture: Picture): Picture => picture
