export const PicturesPage = () => null
