import { Subscription } from 'rxjs'

/** Creates a service that can be started and stopped repeatedly. */
export const createService = (run: () => Subscription) => {
  const service = {
    /** The subscription that the newest call of `start` has returned. */
    disposeBag: new Subscription(),
    start: () => {
      service.disposeBag = run()
      return service.disposeBag
    },
    stop: () => service.disposeBag.unsubscribe(),
  }
  return service
}
