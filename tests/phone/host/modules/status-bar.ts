/** Dark letters or light ones, as the application wants them over its screens. */
export const setStatusBarStyle = (style: string) => {
  document.body.dataset.bar = style
}
