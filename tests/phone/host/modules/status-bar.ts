/** Sets whether the status bar's text is dark or light. */
export const setStatusBarStyle = (style: string) => {
  document.body.dataset.bar = style
}
