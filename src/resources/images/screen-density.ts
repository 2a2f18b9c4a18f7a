/** Phones pick the right density of a picture by themselves. */
export const atScreenDensity = <Picture>(picture: Picture): Picture => picture
