/** What every model factory returns. */
export interface FeatureModel {
  store: object
  selectors?: object
  actions: object
  dispose?: () => void
}
