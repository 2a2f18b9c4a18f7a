/** The common type of all models. */
export interface FeatureModel {
  store: object
  selectors?: object
  actions: object
  dispose?: () => void
}
