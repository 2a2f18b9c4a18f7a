import { Subscription } from 'rxjs'

/** Something that runs from its start to its stop. Both can be repeated. */
export const createService = (run: () => Subscription) => {
  const service = {
    /** Of the current run. */
    disposeBag: new Subscription(),
    start: () => {
      service.disposeBag = run()
      return service.disposeBag
    },
    stop: () => service.disposeBag.unsubscribe(),
  }
  return service
}
