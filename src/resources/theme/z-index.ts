/** What lies over what where the 3D view overlaps the screens. */
export const zIndex = {
  unityContainer: 10,
  navigationButtons: 11,
  overrideNavigationButtons: 12,
  totemCustomizationTabs: 11,
  totemScreenHints: 11,
}
