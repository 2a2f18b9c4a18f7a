import { Subscription } from 'rxjs'

/** Something that listens from its start to its stop. Both can be repeated. */
export const createService = (listen: () => Subscription) => {
  let disposeBag = new Subscription()
  return {
    start: () => {
      disposeBag = listen()
      return disposeBag
    },
    stop: () => disposeBag.unsubscribe(),
  }
}
