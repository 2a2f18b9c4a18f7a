/** The `zIndex` of the 3D view, and of the elements that have to be visible above it. */
export const zIndex = {
  unityContainer: 10,
  navigationButtons: 11,
  overrideNavigationButtons: 12,
  totemCustomizationTabs: 11,
  totemScreenHints: 11,
}
