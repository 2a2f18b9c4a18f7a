/** Returns the picture unchanged, because phones choose the right pixel density themselves. */
export const getImageForScreen = <Picture>(picture: Picture): Picture => picture
